import { Menus } from "./Menus.tsx";
import { Modals } from "./Modals.tsx";
import { Popups } from "./Popups.tsx";
import { Selects } from "./Selects.tsx";
import { Tooltips } from "./Tooltips.tsx";
import "./showcase.css";

/** The calendar's blocks, to be shown below those of the mail views. */
export function CalendarBlocks() {
  return (
    <>
      <Popups />
      <Tooltips />
      <Modals />
      <Menus />
      <Selects />
    </>
  );
}
