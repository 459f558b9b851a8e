import { act } from "preact/test-utils";
import { useSelector } from "react-redux";
import { beforeAll, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import { datetimeActions } from "../../core/clock/actions.ts";
import { parse, setDateConfig } from "../../core/dates/dates.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { todoActions } from "../../core/todo/actions.ts";
import { getUncompletedItems } from "../../core/todo/selectors.ts";
import { TodoItem } from "./TodoItem.tsx";

beforeAll(async () => {
  setDateConfig({ serverTime: Date.now() });
  // Texts and the picker are loaded beforehand, so that no test has to wait for them midway.
  await Promise.all([Localizer.load("en"), import("../../common/datePicker/Picker.tsx")]);
});

const sendMetric = vi.fn();
const get = (selector: string): HTMLElement => {
  const element = document.querySelector<HTMLElement>(selector);
  if (!element) {
    throw new Error(`No ${selector}`);
  }
  return element;
};
const getTitleInput = () => get(".qa-TodoItem-TitleInput input");

/**
 * Reads from the store, so drafts and changed items redraw the rows while a test is running.
 */
function List() {
  const items = useSelector((state: CalendarState) => getUncompletedItems(state, 1));
  return items.map((item) => (
    <TodoItem key={item.uuid} item={item} sendMetric={sendMetric} isEditable showDueDate />
  ));
}

/** An item from last week, and a button to go to. */
function open() {
  sendMetric.mockClear();
  const { store, actions, draw } = drawInStore(null);
  const item = { uuid: "a", listId: 1, title: "Tea", position: 1, dueDate: "2027-03-01" };
  const today = parse("2027-03-10");
  store.dispatch(datetimeActions.update({ dateTs: today, timeTs: today }));
  store.dispatch(todoActions.loadTodosSuccess([item]));
  draw(
    <>
      <List />
      <button type="button" id="elsewhere" />
    </>,
  );
  // Emptied in place: getSent reads this same array, and the actions of the set-up must not count.
  actions.length = 0;
  return {
    ...store,
    draw,
    /** Those that ask the server for something, or take a draft away. */
    getSent: () => actions.filter(({ type }) => /(CREATE|UPDATE|DELETE\w*)_ITEM$/.test(type)),
    openDraft: () => act(() => void store.dispatch(todoActions.createDraftItem(1))),
  };
}

const editTitle = async (text: string) => {
  await userEvent.click(get(".qa-TodoItem-Title"));
  await userEvent.fill(getTitleInput(), text);
};

/**
 * The title is expected without the spaces of " Milk ", which the first row types.
 */
const creation = { type: "Todo/CREATE_ITEM", listId: 1, params: { title: "Milk", dueDate: null } };
test.each([
  ["Enter", "{Enter}", " Milk ", [{ ...creation, enter: true }]],
  ["Enter without a text", "{Enter}", " ", []],
  ["Escape", "{Escape}", "Milk", [{ type: "Todo/DELETE_DRAFT_ITEM" }]],
  ["the way elsewhere", "elsewhere", "Milk", [creation]],
  ["the way elsewhere without a text", "elsewhere", " ", [{ type: "Todo/DELETE_DRAFT_ITEM" }]],
  ["the end of the screen", "end", "Milk", [creation]],
  ["the end of the page", "pagehide", "Milk", [creation]],
])("%s ends the editor of a draft once", async (_, end, text, expected) => {
  const { getSent, openDraft, draw } = open();
  openDraft();
  const input = getTitleInput();
  // The draft takes the focus by itself, so the typing below needs no click first.
  expect(document.activeElement).toBe(input);
  await userEvent.keyboard(text);
  if (end === "elsewhere") {
    await userEvent.click(get("#elsewhere"));
  } else if (end === "end") {
    draw(null);
  } else if (end === "pagehide") {
    act(() => void window.dispatchEvent(new Event(end)));
  } else {
    await userEvent.keyboard(end);
  }
  // Only Enter on a blank text leaves the editor open: " " trims to nothing, so there is no item
  // to create.
  const isOpen = end === "{Enter}" && !text.trim();
  expect(document.contains(input)).toBe(isOpen);
  // For editors that have already ended, taking the screen away must not send anything again.
  draw(null);
  // An open one without a text goes with the screen.
  expect(getSent()).toMatchObject(isOpen ? [{ type: "Todo/DELETE_DRAFT_ITEM" }] : expected);
  expect(getSent()).toHaveLength(isOpen ? 1 : expected.length);
});

test("from the title to the date is no way out, and a late to-do is put off at once", async () => {
  const { getSent } = open();
  await editTitle("Green tea");
  await userEvent.click(get(".qa-TodoItem-DateInput input"));
  await userEvent.click(get(".qa-TodoItem-Calendar .react-datepicker__day--012"));
  await userEvent.click(getTitleInput());
  // Focus went from the title to the date and back within one row, so nothing is sent until Enter.
  expect(getSent()).toEqual([]);
  await userEvent.keyboard("{Enter}");
  expect(getSent()).toMatchObject([
    {
      newParams: { title: "Green tea", dueDate: "2027-03-12" },
      oldParams: { title: "Tea", dueDate: "2027-03-01" },
    },
  ]);
  // Today is 10 March: moving the date from the 1st to the 12th makes a late item current, hence
  // the second metric after the one for the edit.
  expect(sendMetric.mock.calls.flat()).toEqual([
    "отредактировали дело",
    "перевели дело из просроченных в актуальные",
  ]);
});

test("what wasn't changed isn't sent: another page may have written it since", async () => {
  const { getSent } = open();
  await editTitle("Green tea");
  await userEvent.keyboard("{Enter}");
  // objectContaining compares both params in full, so an unchanged dueDate among them would fail
  // the test.
  const change = { newParams: { title: "Green tea" }, oldParams: { title: "Tea" } };
  expect(getSent()).toEqual([expect.objectContaining(change)]);
});

test("what is typed outlives changes around it, and waits for the network", async () => {
  const { dispatch, getSent } = open();
  await editTitle("Green tea");
  // Changes the stored item while its title is being edited; the typed text must survive that.
  const tick = { itemId: "a", listId: 1, params: { completed: false, position: 7 } };
  act(() => {
    dispatch(todoActions.updateItemFailure(tick));
    dispatch(appStatusActions.changeNetworkStatus({ offline: true }));
  });
  await userEvent.click(get("#elsewhere"));
  // Offline, leaving the field neither closes the editor nor loses the text.
  expect(getTitleInput()).toHaveProperty("value", "Green tea");
  expect(getSent()).toEqual([]);
  act(() => void dispatch(appStatusActions.changeNetworkStatus({ offline: false })));
  // With the network back, going in and out once more ends in a single update.
  await userEvent.click(getTitleInput());
  await userEvent.click(get("#elsewhere"));
  expect(getSent()).toMatchObject([{ newParams: { title: "Green tea" } }]);
});

test("looking at a name that was refused doesn't send it again", async () => {
  const { dispatch, getSent } = open();
  // updateItemFailure serves here to put a title into the store without any typing.
  const change = (title: string) =>
    act(
      () =>
        void dispatch(todoActions.updateItemFailure({ itemId: "a", listId: 1, params: { title } })),
    );
  change("Refused");
  await userEvent.click(get(".qa-TodoItem-Title"));
  // The store is back at "Tea" while the editor was opened on "Refused". The two differ, yet the
  // user typed nothing, so comparing with the store alone would send the refused name again.
  change("Tea");
  await userEvent.click(get("#elsewhere"));
  expect(getSent()).toEqual([]);
});

test("quick clicks on the tick count as the last one, also after the screen has gone", async () => {
  const { getSent, draw } = open();
  const box = get(".qa-TodoItem-Checkbox input");
  act(() => box.click());
  act(() => box.click());
  act(() => box.click());
  // Three clicks give on, off, on. One update is expected, from the state before the first click
  // to the last.
  expect(box).toHaveProperty("checked", true);
  draw(null);
  // Polled because the update comes some time after the clicks, here with the row already gone.
  await expect
    .poll(getSent)
    .toMatchObject([
      { newParams: { completed: true }, oldParams: { completed: false, position: 1 } },
    ]);
});

test("a tick isn't lost with the page", () => {
  const { getSent } = open();
  act(() => get(".qa-TodoItem-Checkbox input").click());
  // The tick is still held back at this point; pagehide has to send it at once, so the check after
  // it doesn't poll.
  expect(getSent()).toEqual([]);
  act(() => void window.dispatchEvent(new Event("pagehide")));
  expect(getSent()).toMatchObject([{ newParams: { completed: true } }]);
});
