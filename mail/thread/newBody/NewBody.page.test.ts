/*
 * Runs the thread's commands as scripts in the page and looks at the new body right after them.
 * The first test demands that text and widgets stand there without any waiting, the second that
 * the mail's height is final from the beginning. Both go through adding and updating, since the
 * two commands may draw in different ways.
 */
import { expect, it } from "vitest";
import { openPage } from "../../../host/openPage.ts";

const quoted = (text: string) => `<p>${text}</p>
  <div>On Monday, Ann &lt;ann@example.com&gt; wrote:</div>
  <blockquote type="cite"><p>What was written before</p></blockquote>`;

const letter = (mid: string, body: string) => ({
  mid,
  body,
  timestamp: 1,
  read: true,
  labels: [],
  fields: { from: [{ email: "ann@example.com" }], to: [], cc: [], hidden: [] },
});

it("has body and widgets in place when a native command returns", async () => {
  const page = await openPage("mail/thread", { values: { isNewBody: true } });
  /** What the page shows by the end of the script that runs the command. */
  const run = (command: string, ...args: unknown[]) =>
    page.view.evaluate(`thread.${command}(${args.map((arg) => JSON.stringify(arg)).join()});
      [document.querySelector(".message-body").textContent.slice(0, 5),
        document.querySelector("[data-widget-id] > *") !== null]`);
  expect(await run("addMessages", [letter("1", quoted("First"))], false)).toEqual(["First", true]);
  expect(await run("updateMessages", [letter("1", quoted("Later"))])).toEqual(["Later", true]);
  // The reports may arrive after the commands return, so they are polled for: one for each of the
  // two texts.
  await expect.poll(() => page.sent("messageDrawTimings")).toHaveLength(2);
});

it("gives a mail its whole height before anybody sees it, quotes included", async () => {
  const page = await openPage("mail/thread", { values: { isNewBody: true } });
  for (const command of ["addMessages", "updateMessages"]) {
    const [seen, settled] = await page.view.evaluate(
      async (run) => {
        // biome-ignore lint/security/noGlobalEval: the native application's way
        window.eval(run);
        const height = () =>
          document.querySelector<HTMLElement>(".message-body-wrapper")?.offsetHeight;
        // Lets queued microtasks finish, which happens before the browser paints. Whatever is left
        // to a timer shows only in the second height, 200 milliseconds later.
        await Promise.resolve();
        const first = height();
        await new Promise((resolve) => setTimeout(resolve, 200));
        return [first, height()];
      },
      `thread.${command}([${JSON.stringify(letter("1", quoted(command)))}])`,
    );
    // Equality alone would also hold for an empty body that stays empty.
    expect(seen).toBeGreaterThan(60);
    expect(seen).toBe(settled);
  }
});
