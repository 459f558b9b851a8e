/*
 * Checks the head of an expanded card: which controls it draws and in what order, what a tap on
 * them reports, the count of recipients and the removal of a label. Events are gathered by listen,
 * which has to come before the tap.
 */
import { describe, expect, it, vi } from "vitest";
import { listen, mountCard, touch } from "./mountCard.fixture.tsx";

describe("the controls", () => {
  // Of reply and reply-all the one listed first gives way, and the dark mode switch takes its
  // place: more, reply, reply-all becomes more, dark mode, reply-all. The name constructor, which
  // every plain object inherits, must not yield a control.
  it.each([
    [["reply", "reply-all", "more"], true, ["dark mode", "reply-all", "more"]],
    [["reply", "reply-all", "more"], false, ["reply-all", "more"]],
    [["more", "reply", "reply-all"], true, ["more", "dark mode", "reply-all"]],
    [["reply-all", "reply", "trash"], false, ["reply", "trash"]],
    [["constructor", "compose"], true, ["dark mode", "compose"]],
    [[], true, ["dark mode"]],
  ])("%j with the dark mode %s: %j", (controls, smartDarken, expected) => {
    const { container } = mountCard({ body: "Hello", controls }, { smartDarken });
    const shown = Array.from(container.querySelectorAll<HTMLElement>(".message-head__control"));
    // The switch has no data-action, which is how it is told from the others.
    expect(shown.map(({ dataset }) => dataset.action ?? "dark mode")).toEqual(expected);
  });

  it("report a tap with their place on the page, which the head doesn't hear of", () => {
    const { find } = mountCard({ body: "Hello", controls: ["more"] });
    const taps = listen("onControlTap");
    const toggled = listen("onMessageHeaderToggle");
    const control = find("[data-action=more]");

    // A shift of 1 already spoils a tap here, while the head itself allows 5.
    touch(control, { moved: [1, 0] });
    expect(taps).toEqual([]);
    touch(control);

    const { left, top } = control.getBoundingClientRect();
    // The rectangle is relative to the viewport, so the scroll offset is added to get a place on
    // the page.
    const coordinates = { x: left + window.scrollX, y: top + window.scrollY };
    expect(taps).toEqual([[{ action: "more", mid: "m", coordinates }]]);
    expect(toggled).toEqual([]);
  });

  it("switch the dark mode without an action", () => {
    const toggleDark = vi.fn();
    const { find } = mountCard({ body: "Hello" }, { smartDarken: true, toggleDark });
    const taps = listen("onControlTap");
    touch(find(".message-head__control"));
    expect(toggleDark).toHaveBeenCalledTimes(1);
    expect(taps).toEqual([]);
  });
});

it("counts recipients when there is more than one", () => {
  const { find, update } = mountCard({ body: "Hello", participantsCount: 1 });
  expect(find(".message-head__time").textContent).toBe("14:05");
  update({ participantsCount: 2 });
  expect(find(".message-head__time").textContent).toBe("14:05, 2");
});

it("reports the label to remove and leaves it in place", () => {
  // Both labels share a lid, so this also shows that duplicates are drawn side by side.
  const labels = [
    { lid: "1", name: "Work", color: "#fd0" },
    { lid: "1", name: "Work", color: "#fd0" },
  ];
  const { find, container } = mountCard({ body: "Hello", labels });
  const removed = listen("onLabelRemove");
  touch(find(".message-details__label-remove"));
  expect(removed).toEqual([[{ mid: "m", lid: "1" }]]);
  expect(container.querySelectorAll(".message-details__label")).toHaveLength(2);
});
