/*
 * Measures each picture of the sprite. Importing `symbols` is what puts the sprite into the page,
 * so nothing is mounted here.
 */
import { expect, test } from "vitest";
import { symbols } from "./sprite.ts";

test("every picture is in the page once, and lies within its view box", () => {
  const page = document.createElementNS("http://www.w3.org/2000/svg", "svg");
  document.body.append(page);
  for (const { id, viewBox = "0 0 16 16" } of Object.values(symbols)) {
    // A symbol is not rendered where it stands, so its content is copied into a group that
    // `getBBox` can measure.
    page.innerHTML = `<g>${document.querySelector(`symbol#${id}`)?.innerHTML}</g>`;
    const [left = 0, top = 0, width = 0, height = 0] = viewBox.split(" ").map(Number);
    const drawn = page.querySelector("g")?.getBBox() ?? new DOMRect();
    expect(document.querySelectorAll(`#${id}`), id).toHaveLength(1);
    expect(drawn.width * drawn.height, id).toBeGreaterThan(0);
    // Allows a tenth for rounding: in "0 0 16 16" a picture must stay between -0.1 and 16.1.
    expect(drawn.x, id).toBeGreaterThan(left - 0.1);
    expect(drawn.y, id).toBeGreaterThan(top - 0.1);
    expect(drawn.x + drawn.width, id).toBeLessThan(left + width + 0.1);
    expect(drawn.y + drawn.height, id).toBeLessThan(top + height + 0.1);
  }
  page.remove();
});
