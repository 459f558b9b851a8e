/*
 * These browser tests draw EventFormDelete and EventDecision over a store and press their buttons
 * in the real DOM, found by their qa- classes. drawDelete and drawDecision do the common setup and
 * return the spies that stand in for the parent's callbacks. The English texts are loaded once
 * beforehand, because several tests compare what the buttons and menu items say.
 */
import { act } from "preact/test-utils";
import { beforeAll, expect, onTestFinished, test, vi } from "vitest";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import { setDateConfig } from "../../core/dates/dates.ts";
import { Decision } from "../../core/events/Decision.ts";
import { change, initialize } from "../../core/forms/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { EventDecision } from "./EventDecision.tsx";
import { EventFormDelete } from "./EventFormDelete.tsx";

beforeAll(async () => {
  setDateConfig({ weekStartDay: 1, timezoneOffset: 0 });
  await Localizer.load("en");
});

const find = (name: string) => document.querySelector<HTMLElement>(`.qa-${name}`);
/**
 * With act the redraw caused by a click is finished before the next line looks at the page. A
 * missing element is passed over in silence, so a wrong name shows only in a later expectation.
 */
const press = (name: string) => act(() => find(name)?.click());
const getTexts = (selector: string) =>
  [...document.querySelectorAll(selector)].map(({ textContent }) => textContent);

const FORM = "eventform:page:edit:1";

function drawDelete(totalAttendees: number, multiply = false, applyToFuture = false) {
  const onDelete = vi.fn();
  const { store } = drawInStore(
    <EventFormDelete {...{ form: FORM, multiply, applyToFuture, onDelete }} />,
  );
  // The component is drawn first and gets its form values afterwards, so it also has to bear a
  // form without a count. The void keeps the result of dispatch from being returned to act.
  act(() => void store.dispatch(initialize(FORM, makeFormValues({ totalAttendees }))));
  press("EventFormDelete-Button");
  return { store, onDelete };
}

// A row holds multiply, applyToFuture, the button texts in their order and the flag that the main
// button has to give. The flag is undefined where onDelete is called without an argument.
test.each([
  [false, false, ["Cancel", "Yes"], undefined],
  [true, false, ["Cancel", "Delete series", "Delete only this"], undefined],
  [true, true, ["Cancel", "Delete only this", "Delete series"], true],
])("what is likely to be deleted stands last (series: %s, shown whole: %s)", (...row) => {
  const [multiply, applyToFuture, texts, isSeries] = row;
  const { onDelete } = drawDelete(0, multiply, applyToFuture);
  expect(getTexts("[class*=buttons] button")).toEqual(texts);
  // The button is found by its theme and not by its text, which ties the emphasis to the effect:
  // in the last row the emphasized button must call onDelete(true).
  act(() => document.querySelector<HTMLElement>("[class*=buttons] .button2_theme_action")?.click());
  expect(onDelete.mock.calls.map(([flag]) => flag)).toEqual([isSeries]);
});

test("a meeting of many is deleted only by somebody who knows of them, each time anew", () => {
  const { store, onDelete } = drawDelete(49);
  // Gives undefined when the button isn't there, so an expected false also proves that the modal
  // is open.
  const isLocked = () => find("EventFormDelete-ModalButtonDeleteSingle")?.hasAttribute("disabled");
  expect(isLocked()).toBe(false);
  // The server has counted them all.
  act(() => void store.dispatch(change(FORM, "totalAttendees", 50)));
  expect(isLocked()).toBe(true);
  const tick = () => act(() => document.querySelector<HTMLElement>("[type=checkbox]")?.click());
  tick();
  expect(isLocked()).toBe(false);
  press("EventFormDelete-ModalButtonCancel");
  press("EventFormDelete-Button");
  // Cancelling has dropped the tick, so the same 50 people lock the button again.
  expect(isLocked()).toBe(true);
  expect(onDelete).not.toHaveBeenCalled();
});

function drawDecision(props: Partial<Parameters<typeof EventDecision>[0]> = {}) {
  const onChange = vi.fn();
  const sendMetric = vi.fn();
  // Later props win: the defaults come first, then those given to drawDecision, then those of a
  // redraw. A redraw starts again from the first two, so what an earlier redraw changed is not
  // carried over.
  const toNode = (more: typeof props) => (
    <EventDecision
      uuid="1"
      canAnswer
      decision={Decision.UNDECIDED}
      multiplyRejection={false}
      {...{ onChange, sendMetric, ...props, ...more }}
    />
  );
  const { draw } = drawInStore(toNode({}));
  return { onChange, sendMetric, change: (more: typeof props) => draw(toNode(more)) };
}

test("an answer can be changed to either of the others", () => {
  const { onChange, sendMetric } = drawDecision({
    decision: Decision.MAYBE,
    getScrollPosition: () => 0.2,
  });
  press("EventDecision-ButtonDecision");
  // The present answer, MAYBE, is not among the items.
  expect(getTexts(".menu__item")).toEqual(["Going", "Not going"]);
  press("EventDecision-MenuItemYes");
  expect(onChange.mock.calls).toEqual([[{ decision: "yes", applyToAll: true }]]);
  expect(sendMetric.mock.calls).toEqual([["Пойду"]]);
});

test("a refusal is for all occurrences, or for one if there are others", () => {
  const { onChange, change: redraw } = drawDecision();
  press("EventDecision-ButtonNo");
  press("EventDecision-RejectThisEvent");
  redraw({ multiplyRejection: true });
  press("EventDecision-ButtonNo");
  press("EventDecision-RejectThisEvent");
  press("EventDecision-ButtonNo");
  press("EventDecision-RejectAllEvents");
  // The first refusal is made without other occurrences, so the main button means all of them and
  // gives true. After the redraw the same button gives false, and the additional one true.
  expect(onChange.mock.calls.map(([{ applyToAll }]) => applyToAll)).toEqual([true, false, true]);
});

test("a word for one organizer is never told to another", async () => {
  const { change: redraw } = drawDecision();
  press("EventDecision-ButtonNo");
  const getText = () => document.querySelector("textarea")?.value;
  const field = document.querySelector("textarea");
  // Inserting text by a command fires the input event as typing does. Setting the value directly
  // would leave the component's state empty, and there would be nothing to keep.
  act(() => {
    field?.focus();
    document.execCommand("insertText", false, "I am ill");
  });
  press("EventDecision-Cancel");
  press("EventDecision-ButtonNo");
  expect(getText()).toBe("I am ill");
  // Only the uuid differs from the first drawing, so it alone must be enough to drop the text.
  redraw({ uuid: "2" });
  press("EventDecision-ButtonNo");
  expect(getText()).toBe("");
});

test("a link in a mail may ask to decline at once", () => {
  const { search } = appHistory.location;
  // The address is shared by the whole page. The way back is registered before the change, so that
  // it is restored even if the expectation fails.
  onTestFinished(() => appHistory.replace({ search }));
  appHistory.replace({ search: "?action=decline" });
  // Drawn after the address is set, and nothing is pressed: the dialog has to open because of the
  // address alone.
  drawDecision();
  expect(find("EventDecision-Popup")).not.toBeNull();
});
