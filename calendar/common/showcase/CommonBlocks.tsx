/*
 * Draws the sections of shared calendar parts under one sample store.
 */
import { useEffect, useState } from "react";
import { Provider } from "react-redux";
import { setDateConfig } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Controls } from "./Controls.tsx";
import { makeSampleStore } from "./makeSampleStore.ts";
import { Notices } from "./Notices.tsx";
import { Panels } from "./Panels.tsx";
import { People } from "./People.tsx";
import { Touch } from "./Touch.tsx";

/** What the calendar's screens share, to be shown below the kit's blocks. */
export function CommonBlocks() {
  const [store, setStore] = useState<ReturnType<typeof makeSampleStore>>();
  useEffect(() => {
    const start = async () => {
      // The address picks the language, as in "?lang=ru"; without the key it is English.
      await Localizer.load(new URLSearchParams(window.location.search).get("lang") ?? "en");
      setDateConfig({});
      // Comes last: nothing is drawn while there is no store, so no section asks for a text or a
      // date before both are set up.
      setStore(makeSampleStore());
    };
    void start();
  }, []);
  return (
    store && (
      <Provider store={store}>
        <People />
        <Controls />
        <Panels />
        <Notices />
        <Touch />
      </Provider>
    )
  );
}
