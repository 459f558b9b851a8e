/*
 * Checks the chips for senders and recipients: what a tap and a long tap do, how a chip keeps its
 * form when the list changes, and which avatar it draws. A chip sits inside the head or the
 * details, so several tests also listen for the head's event to see that the gesture went no
 * further.
 */
import { describe, expect, it, onTestFinished, vi } from "vitest";
import { ann, bob, click, listen, mountCard, touch, touchStart } from "./mountCard.fixture.tsx";

const SENDER = ".message-from .message-details__zqbble";
const RECIPIENT = ".message-details .message-details__zqbble";

describe("a tap", () => {
  it("switches between name and address, by finger and by mouse", () => {
    const { find } = mountCard({ body: "Hello" });
    const toggled = listen("onZqbbleToggle");
    const headToggled = listen("onMessageHeaderToggle");
    const chip = find(SENDER);

    // A chip allows a longer touch than the head, whose limit is 300 ms: 500 ms with a shift of 5
    // on both axes is still a tap.
    const end = touch(chip, { held: 500, moved: [5, 5] });
    expect(end.defaultPrevented).toBe(true);
    expect(chip.textContent).toContain(ann.email);
    click(chip);
    expect(chip.textContent).toContain(ann.name);
    // The third value is true when the tap asks for the address and false when it asks for the
    // name.
    expect(toggled).toEqual([
      [ann.name, ann.email, true, "m"],
      [ann.name, ann.email, false, "m"],
    ]);
    expect(headToggled).toEqual([]);
  });

  // In both cases the event is sent though the text stays. A missing name is reported as an empty
  // string with false, since the address is shown already; a chip kept from switching still
  // reports true.
  it.each([
    ["without a name", { email: bob.email }, {}, ["", bob.email, false, "m"], bob.email],
    [
      "kept from it",
      bob,
      { isZqbbleSelectionDisabled: true },
      [bob.name, bob.email, true, "m"],
      bob.name,
    ],
  ])("is reported by a chip %s, which stays as it is", (_name, to, thread, event, text) => {
    const fields = { from: [ann], to: [to], cc: [], hidden: [] };
    const { find } = mountCard({ body: "Hello", fields }, thread);
    const toggled = listen("onZqbbleToggle");
    touch(find(RECIPIENT));
    expect(toggled).toEqual([event]);
    expect(find(`${RECIPIENT}__text`).textContent).toBe(text);
  });

  it("on the sender of a collapsed card expands the card", () => {
    const { find } = mountCard({ body: "Hello", isCollapsed: true });
    const toggled = listen("onZqbbleToggle");
    touch(find(SENDER));
    // The chip leaves this tap to the head, so the card opens and the sender's name stays.
    expect(toggled).toEqual([]);
    expect(find(".message-content")).toBeTruthy();
    expect(find(SENDER).textContent).toContain(ann.name);
  });
});

describe("a long tap", () => {
  it("tells where the chip is, once, and does nothing else", () => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const { find } = mountCard({ body: "Hello" });
    const held = listen("onZqbbleLongTap");
    const toggled = [listen("onZqbbleToggle"), listen("onMessageHeaderToggle")];
    const chip = find(SENDER);

    touchStart(chip);
    // At 499 ms nothing is reported yet. The next step goes far past the limit, to show that a
    // finger left in place reports once.
    vi.advanceTimersByTime(499);
    expect(held).toEqual([]);
    vi.advanceTimersByTime(1000);
    const { top, right, bottom, left } = chip.getBoundingClientRect();
    expect(held).toEqual([[{ ...ann, position: [top, right, bottom, left] }]]);

    // A touch that has moved is no long tap, however long it lasts.
    touch(chip, { held: 501, moved: [3, 0] });
    vi.advanceTimersByTime(1000);
    expect(held).toHaveLength(1);
    // At 501 ms the second touch is also too long for a tap, so neither kind of event comes from
    // it.
    expect(toggled.flat()).toEqual([]);
  });
});

it("keeps a chip's form while other recipients come and go, also when two are the same", () => {
  const to = (...people: (typeof ann)[]) => ({ from: [], to: people, cc: [], hidden: [] });
  const { container, find, update } = mountCard({ body: "Hello", fields: to(bob, bob) });
  const texts = () =>
    Array.from(container.querySelectorAll(`${RECIPIENT}__text`), (text) => text.textContent);

  touch(find(RECIPIENT));
  // The first of two equal chips was switched to the address. With ann put before them, the form
  // has to move along with that chip and not stay at its index.
  update({ fields: to(ann, bob, bob) });
  expect(texts()).toEqual([ann.name, bob.email, bob.name]);
});

it("draws avatars of spam, of monograms and of contacts without one", () => {
  const image = { type: "image", image: "data:,", color: "" } as const;
  const monogram = { type: "monogram", monogram: "AL", color: "a1b2c3" } as const;
  const people = (avatar: object) => ({
    from: [{ ...ann, avatar }],
    to: [bob],
    cc: [],
    hidden: [],
  });
  const { find, update } = mountCard({ body: "Hello", isSpam: true, fields: people(image) });
  const sender = () => find(`${SENDER}__avatar`);

  // For spam a drawn icon replaces the sender's image, so no img element is created.
  expect(sender().querySelector("svg")?.getAttribute("width")).toBe("16");
  expect(sender().querySelector("img")).toBeNull();
  update({ fields: people(monogram) });
  expect(sender().textContent).toBe("AL");
  // The colour comes without a hash sign and is read as hexadecimal: a1 is 161, b2 is 178, c3 is
  // 195.
  expect(sender().style.backgroundColor).toBe("rgb(161, 178, 195)");
  expect(find(`${RECIPIENT}__avatar`).textContent).toBe("B");
});
