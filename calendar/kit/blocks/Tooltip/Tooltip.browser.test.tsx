/*
 * Checks in a real page where the popup lands beside an anchor of 60 by 20 pixels at (200, 100),
 * and which texts the close control gets.
 */
import { expect, test } from "vitest";
import { mount } from "../../../../mail/kit/mount.ts";
import { getCloseText } from "./closeText.ts";
import { Tooltip, type TooltipProps } from "./Tooltip.tsx";

// In the first row the anchor's middle is 230 and the popup is 84 wide, so left is 230 - 42 = 188,
// and top is 120 + 7. In the promo row -30 replaces the given 5: 200 - 30 = 170.
test.each<[TooltipProps, number[]]>([
  // As wide as its anchor and its padding; a tail of 10 pixels needs 7, one of 18 needs 13.
  [{ to: "bottom", mainOffset: 0 }, [188, 127]],
  [{ to: ["bottom"], mainOffset: 0, size: "l" }, [184, 133]],
  [{ to: "bottom-left", offset: 20, secondaryOffset: 5 }, [205, 140]],
  [{ to: "bottom-left", offset: 20, secondaryOffset: 5, theme: "promo" }, [170, 140]],
])("%j", async (props, expected) => {
  const { container, draw } = mount(null);
  const anchor = container.appendChild(document.createElement("div"));
  anchor.style.cssText = "position: absolute; left: 200px; top: 100px; width: 60px; height: 20px";
  draw(
    <Tooltip {...props} visible anchor={anchor}>
      <div style={{ width: 60 }} />
    </Tooltip>,
  );
  const getPlace = () => {
    // Until the popup is drawn this reads the anchor's 200 and 100, which match no row, so the
    // poll goes on.
    const { style } = document.querySelector<HTMLElement>(".popup2.tooltip") ?? anchor;
    return [Number.parseFloat(style.left), Number.parseFloat(style.top)];
  };
  await expect.poll(getPlace).toEqual(expected);
});

test("the close control speaks the user's language, or none", () => {
  expect(["uk", undefined, "de"].map(getCloseText)).toEqual(["Закрити", "Close", undefined]);
});
