import { useEffect, useLayoutEffect, useRef } from "react";
import { watchSize } from "../common/watchSize.ts";
import { sendContentSize, sendDOMReady } from "../core/bridge/messages.ts";
import { Environment } from "../core/runtime/environment.ts";
import { Localizer } from "../core/texts/Localizer.ts";
import styles from "./EmbedCreateEvent.module.css";
import { screens } from "./screens.ts";

/** A page that others show in a frame of theirs, as large as its content. */
export function EmbedCreateEvent() {
  const page = useRef<HTMLDivElement>(null);
  const form = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    // Before anything is drawn: the calendar's own frame isn't seen here.
    document.body.classList.add("embed");
    return () => document.body.classList.remove("embed");
  }, []);

  useEffect(() => {
    sendDOMReady();
    const sendSize = () => {
      if (page.current) {
        const { clientWidth: width, clientHeight: height } = page.current;
        sendContentSize({ width, height });
      }
    };
    return watchSize(form.current, sendSize);
  }, []);

  return (
    <div ref={page} className={styles.wrap}>
      <h1 className={styles.title}>
        {Localizer.get("event", Environment.isParlocamApp ? "parlocam_newEvent" : "newEvent")}
      </h1>
      <div ref={form}>
        <screens.EmbedCreateEventForm />
      </div>
    </div>
  );
}
