import { expect, it } from "vitest";
import { openPage } from "../../host/openPage.ts";

/** Names that mails give their own elements. */
const ORDINARY =
  "alert article avatar badge banner body bold box btn button card center column container content cta dark date description details divider email field footer header heading hero hidden icon image img info inner input item label large left light link links list logo main menu message name note outlined preheader price primary quote row section small social spacer spinner subject table text tile time title top unread wrapper";

it.each(["phone", "tablet"] as const)(
  "leaves ordinary class names to the mails, on a %s",
  async (device) => {
    const page = await openPage("mail/thread", { device });
    const body = `<div id="here"></div>`;
    const fields = { from: [], to: [], cc: [], hidden: [] };
    await page.call(
      "thread.addMessages",
      [{ mid: "m", timestamp: 1, read: true, labels: [], fields, body }],
      false,
    );
    const styled = await page.view.locator("#here").evaluate((here, names) => {
      const stylesOf = (markup: string) => {
        here.innerHTML = markup;
        return Array.from(here.querySelectorAll("*"), (element) => {
          const style = getComputedStyle(element);
          return Array.from(style, (property) => style.getPropertyValue(property)).join();
        }).join();
      };
      const draw = (name: string) =>
        stylesOf(
          `<table><tr><td class="${name}"><a class="${name}" href="x">A</a></td></tr></table>`,
        );
      const plain = draw("");
      return names.filter((name) => draw(name) !== plain);
    }, ORDINARY.split(" "));
    expect(styled).toEqual([]);
  },
);
