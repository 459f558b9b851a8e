/*
 * Draws the text that getContent makes, styles included, in the user's language. The key right has
 * no variant there, so base is what comes out.
 */
import { calendarServices } from "../../../settings.ts";
import { Session } from "../../core/runtime/session.ts";
import { getContent } from "./getContent.ts";
import "./lamp.css";

const IDEAS = `${calendarServices.tracker}/dashboard/59176`;

/** Takes ideas for the calendar. */
export default function Lamp() {
  const html = getContent({
    key: "right",
    lang: Session.locale,
    ctx: { url: IDEAS, zIndex: 30_000 },
  });
  return <div className="Lamp" dangerouslySetInnerHTML={{ __html: html }} />;
}
