import { act } from "preact/test-utils";
import { beforeAll, expect, test, vi } from "vitest";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import { setDateConfig } from "../../core/dates/dates.ts";
import { EventRecord } from "../../core/events/EventRecord.ts";
import { initialize } from "../../core/forms/actions.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { CopyEventLinkButton } from "./CopyEventLinkButton.tsx";
import { EventActionBar } from "./EventActionBar.tsx";

beforeAll(async () => {
  setDateConfig({ weekStartDay: 1, timezoneOffset: 0 });
  await Localizer.load("en");
  mergeConfig({ urls: { mailCompose: "https://mail/compose" } });
});

const FORM = "eventform:page:edit:1";
const draft = EventRecord.from({ id: 1, layerId: 1, instanceStartTs: 1 });

function drawBar(width: number, emails: string[]) {
  const toNode = (size: number) => (
    <div style={{ display: "flex", width: size }}>
      <EventActionBar form={FORM} draft={draft} sendMetric={() => {}} buttonCall buttonWrite>
        <button type="button" style={{ width: 32, padding: 0 }}>
          S
        </button>
      </EventActionBar>
    </div>
  );
  const { store, draw } = drawInStore(toNode(width));
  const attendees = emails.map((email) => ({ email }));
  act(() => void store.dispatch(initialize(FORM, makeFormValues({ organizer: null, attendees }))));
  return (size: number) => draw(toNode(size));
}

const findWrite = () => document.querySelector(".qa-EventFormWriteInvitees");
const findMore = () => document.querySelector<HTMLElement>("[aria-expanded]");

test("what finds no room in the row waits behind an ellipsis", async () => {
  const resize = drawBar(200, ["ann@example.com"]);
  expect(findWrite()?.getAttribute("href")).toContain("to=ann%40example.com");
  expect(findMore()).toBeNull();
  resize(150);
  await vi.waitFor(() => expect(findMore()).not.toBeNull());
  expect(findWrite()).toBeNull();
  act(() => findMore()?.click());
  expect(findWrite()).not.toBeNull();
});

test("no ellipsis leads to nothing", () => {
  drawBar(100, []);
  expect([findWrite(), findMore()]).toEqual([null, null]);
});

test("says that a link was copied only when it was", () => {
  const notify = vi.fn();
  drawInStore(
    <CopyEventLinkButton
      link="/event/1"
      buttonSize="xs"
      iconSize={16}
      notifySuccess={notify}
      sendMetric={() => {}}
    />,
  );
  const copied: string[] = [];
  const copy = vi.spyOn(document, "execCommand").mockImplementation(() => {
    copied.push(document.getSelection()?.toString() ?? "");
    return copied.length > 1;
  });
  const button = document.querySelector<HTMLElement>("button");
  act(() => button?.click());
  expect(notify).not.toHaveBeenCalled();
  act(() => button?.click());
  copy.mockRestore();
  expect(notify).toHaveBeenCalledWith({ message: "Copied to clipboard." });
  expect(copied[0]).toBe(`${window.location.origin}/event/1`);
  expect(document.activeElement).toBe(button);
});
