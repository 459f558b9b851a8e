/*
 * Draws member and room chips in a store and checks them through the DOM: text, links, icons, the
 * cross and the room's hover card. The store records actions instead of relying on a server, so
 * the last test answers each room request by hand, in the order it chooses.
 */
import { act } from "preact/test-utils";
import { beforeAll, expect, test, vi } from "vitest";
import { Decision } from "../../core/events/Decision.ts";
import { roomCardActions } from "../../core/people/actions.ts";
import type { RoomDetails } from "../../core/people/UserOrRoom.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { drawInStore } from "../drawInStore.fixture.tsx";
import { MemberZqbble } from "./MemberZqbble.tsx";
import { ResourceZqbble } from "./ResourceZqbble.tsx";

// Only the corporate environment links people and gives them cards; the other settings stay as
// they are.
vi.mock(import("../../core/runtime/environment.ts"), async (load) => {
  const { Environment } = await load();
  return { Environment: { ...Environment, isCorp: true } };
});

// The texts compared below are the English ones, and the native address is what makes the first
// chip say "Me".
beforeAll(async () => {
  await Localizer.load("en");
  mergeConfig({
    urls: { persolith: "https://people", conferenceRoomMap: "https://rooms" },
    user: { emails: [{ address: "me@example.com", native: true }] },
  });
});

const get = (selector: string) => document.querySelector<HTMLElement>(selector) ?? document.body;

test("a chip tells who somebody is and what he has answered", () => {
  const answer = { decision: Decision.YES };
  drawInStore(
    <>
      <MemberZqbble email="me@example.com" name="Nora" {...answer} />
      <MemberZqbble email="boss@example.com" name="Boss" login="boss" {...answer} isOrganizer />
    </>,
  );
  const [me, boss] = document.querySelectorAll("[tabindex]");
  // The monogram comes first in the text. "Me" has two letters and gives "ME"; "Boss" has one
  // capital and one word and gives "B". Without a login the first chip is no link.
  expect([me?.textContent, me?.getAttribute("href")]).toEqual(["MEMe", null]);
  expect([boss?.textContent, boss?.getAttribute("href")]).toEqual(["BBoss", "https://people/boss"]);
  // The one icon is the answer; the organizer's is held back although he has a decision.
  expect([me, boss].map((chip) => chip?.querySelectorAll("svg").length)).toEqual([1, 0]);
});

test("the cross of a linked chip removes it, and opens nothing", () => {
  const onCloseClick = vi.fn();
  drawInStore(
    <MemberZqbble email="a@example.com" name="A" login="a" onCloseClick={onCloseClick} />,
  );
  // This chip has no children, so the cross is the last element in the link.
  const cross = get("a > :last-child");
  const press = new MouseEvent("mousedown", { bubbles: true, cancelable: true });
  const click = new MouseEvent("click", { bubbles: true, cancelable: true });
  cross.dispatchEvent(press);
  cross.dispatchEvent(click);
  expect([press.defaultPrevented, click.defaultPrevented]).toEqual([true, true]);
  expect(onCloseClick).toHaveBeenCalledOnce();
});

// Floor 0 is a real floor and shows, while 0 seats do not. An offset of -5,400,000 ms is 1.5 hours
// behind. With neither an offset nor an office, only the name is left.
test.each([
  [0, { floor: 0, seats: 0 }, "Hall0 floor"],
  [-5_400_000, { floor: 3, seats: 4 }, "Hall-1.5 hours3 floor, 4 seats"],
  [undefined, {}, "Hall"],
])("a room %s ms away, with %j", (tzOffset, room, text) => {
  drawInStore(
    <ResourceZqbble resource={{ email: "hall@x", name: "Hall", ...room }} tzOffset={tzOffset} />,
  );
  expect(get("a").textContent).toBe(text);
});

test("a room's card asks once, again after a failure, and never shows another room", () => {
  const chip = (name: string) => <ResourceZqbble resource={{ email: `${name}@x`, name }} />;
  const { actions, draw } = drawInStore(chip("one"));
  // The event does not bubble, so it has to be sent to the link that carries the handler.
  const enter = () => act(() => void get("a").dispatchEvent(new MouseEvent("mouseenter")));
  const getQuestions = () =>
    actions.filter(
      (action): action is ReturnType<typeof roomCardActions.getRoomInfo> =>
        action.type === roomCardActions.getRoomInfo.type,
    );
  const answer = (question: number, room?: RoomDetails) =>
    act(() => getQuestions()[question]?.resolve(room));

  // Only timeouts are faked, so that the popup's delay can be skipped further down.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  enter();
  enter();
  expect(getQuestions()).toHaveLength(1);
  // An answer without a room is a failure, which lets the next entering ask again.
  answer(0);
  enter();
  expect(getQuestions()).toHaveLength(2);
  // The same chip gets another room while question 1 is still open; entering it then asks question
  // 2.
  draw(chip("two"));
  enter();
  answer(1, { email: "one@x", name: "The first" });
  act(() => void vi.advanceTimersByTime(150));
  vi.useRealTimers();
  // The late answer about the first room was dropped, so there is just the spinner, which has no
  // text.
  expect(get(".tooltip").textContent).toBe("");
  answer(2, { email: "two@x", name: "The second", voiceConferencing: true });
  expect(get(".tooltip").textContent).toMatch(/^The second.*Teleconferencing/);
});
