/*
 * Puts all sections of the calendar's showcase together in a fixed order and loads the stylesheet
 * for them. It passes no props and holds no state, so a new section needs only its import and a
 * place in the list.
 */
import { Buttons } from "./Buttons.tsx";
import { Choices } from "./Choices.tsx";
import { Components } from "./Components.tsx";
import { Fields } from "./Fields.tsx";
import { Menus } from "./Menus.tsx";
import { Modals } from "./Modals.tsx";
import { Pictures } from "./Pictures.tsx";
import { Popups } from "./Popups.tsx";
import { Selects } from "./Selects.tsx";
import { Tooltips } from "./Tooltips.tsx";
import "./showcase.css";

/** The calendar's blocks, to be shown below those of the mail views. */
export function CalendarBlocks() {
  return (
    <>
      <Buttons />
      <Fields />
      <Choices />
      <Selects />
      <Menus />
      <Popups />
      <Tooltips />
      <Modals />
      <Components />
      <Pictures />
    </>
  );
}
