import type { ReactNode } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { onTestFinished } from "vitest";

/** For tests: draws into the page until the test ends; `draw` again changes what is drawn. */
export function mount(node: ReactNode) {
  const container = document.body.appendChild(document.createElement("div"));
  const root = createRoot(container);
  const draw = (next: ReactNode) => flushSync(() => root.render(next));
  onTestFinished(() => {
    draw(null);
    container.remove();
  });
  draw(node);
  return { container, draw };
}
