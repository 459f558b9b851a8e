/*
 * Drives the bars of a message in a real page opened through `openPage`, in the way the native
 * application does: calls go in through `page.call`, and what the page reports is read back from
 * `page.messages`. The cases cover the size and the reported names of the controls, the requests
 * that pictures of spam make, and mails whose class names coincide with the kit's.
 */
import { expect, it } from "vitest";
import { openPage } from "../../../../host/openPage.ts";

const people = { from: [{ name: "Ann", email: "ann@example.com" }], to: [], cc: [], hidden: [] };
/**
 * Carries no flag that calls for a bar; each test spreads it and adds what it needs.
 */
const message = { mid: "m1", timestamp: 1, read: true, labels: [], fields: people, controls: [] };

it("tells the native application what is tapped; each control has room for a finger", async () => {
  const page = await openPage("mail/thread", { language: "ru" });
  await page.view.setViewportSize({ width: 320, height: 900 });
  // One message asks for many bars at once, so their controls crowd each other as closely as they
  // can. Flag 78 also brings the button that declares the message no spam.
  const card = {
    ...message,
    body: "Hello",
    isPhishing: true,
    isWaitingForReply: true,
    isDeleted: true,
    isSpam: true,
    spamFlags: [78, 79],
    translator: { sourceLang: "Азербайджанский", targetLang: "Русский", submitButtonText: "OK" },
  };
  await page.call("thread.addMessages", [card], false);

  const controls = page.view.locator(".message-body-bars .Button2");
  const missed = await controls.evaluateAll((buttons) =>
    buttons.flatMap((button) => {
      const { left, right, top, bottom } = button.getBoundingClientRect();
      const [x, y] = [(left + right) / 2, (top + bottom) / 2];
      // The corners of a 42 pixel square around the centre: for a centre at (100, 50) they are
      // (79, 29), (79, 71), (121, 29) and (121, 71). A corner that a neighbour covers, or that
      // lies outside the viewport, counts as missed.
      const corners = [-21, 21].flatMap((dx) => [-21, 21].map((dy) => [x + dx, y + dy] as const));
      return corners.every(([cx, cy]) => button.contains(document.elementFromPoint(cx, cy)))
        ? []
        : [button.textContent || button.getAttribute("aria-label")];
    }),
  );
  expect(missed).toEqual([]);
  const reasons = page.view.locator(".qa-MessageViewer-Widget-ListEl");
  expect(await reasons.allTextContents()).toEqual([
    "Вы жаловались на спам от этого отправителя",
    "Отправитель не прошёл проверку SPF",
  ]);
  // Content that is too wide would push this above the width of the viewport set at the start.
  expect(await page.view.evaluate("document.documentElement.scrollWidth")).toBe(320);

  // The native application opens links elsewhere.
  await page.view.evaluate('addEventListener("click", (event) => event.preventDefault())');
  // The clicks go in document order, which is why the expected names below follow the order of the
  // bars.
  await controls.evaluateAll((buttons: HTMLElement[]) => {
    for (const button of buttons) {
      button.click();
    }
  });
  const told = (await page.messages()).filter(([name]) =>
    /^(phish|trans|message\.[sn])/.test(name),
  );
  expect(told).toEqual([
    ["phishing.didMount", []],
    ["translator.tap.source.lang", ["m1"]],
    ["translator.tap.target.lang", ["m1"]],
    ["translator.submit", ["m1"]],
    ["translator.disable", ["m1"]],
    ["phishing.info", []],
    ["phishing.delete", ["m1"]],
    ["message.stopWaiting", ["m1"]],
    ["message.notSpam", ["m1"]],
  ]);
});

it("loads no picture of spam until it is declared no spam", async () => {
  const page = await openPage("mail/thread");
  // The listener is attached before the message is added, so that an early request can't slip by.
  const asked: string[] = [];
  page.view.on("request", (request) => {
    const { hostname, pathname } = new URL(request.url());
    if (hostname === "badhost.example") {
      asked.push(pathname);
    }
  });
  const picture = (name: string) => `<img src="https://badhost.example/${name}">`;
  const body = `${picture("body")}<picture><source srcset="https://badhost.example/source">
    <img></picture><blockquote>Quoted ${picture("quote")}</blockquote>`;
  await page.call("thread.addMessages", [{ ...message, body, isSpam: true }], false);
  // A request that never comes gives no event to wait for, so a wrong one gets this long to show
  // up.
  await page.view.waitForTimeout(300);
  expect(asked).toEqual([]);

  // The update brings no body, so the addresses can only come from what was kept when the pictures
  // were disabled.
  await page.call("thread.updateMessages", [{ ...message, isSpam: false }], false);
  // Sorted because the pictures may be asked for in another order.
  await expect.poll(() => asked.sort()).toEqual(["/body", "/quote", "/source"]);
});

it("leaves mails as they are that use the names of the kit's classes", async () => {
  const page = await openPage("mail/thread");
  // The inner element inherits white from the paragraph; a kit rule that matched its class could
  // give it another colour.
  const body = '<p style="color: #ffffff; background: #000000"><i class="Text">White</i></p>';
  await page.call("thread.addMessages", [{ ...message, body, isDeleted: true }], false);
  const colour = page.view.getByText("White").evaluate((text) => getComputedStyle(text).color);
  expect(await colour).toBe("rgb(255, 255, 255)");
});
