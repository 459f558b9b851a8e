import type { MarkdownIt } from "markdown-it";

/** The check mark shows when the text is copied, and goes by itself. */
const drawButton = (id: number) =>
  `<svg width="16" height="16" viewBox="0 0 24 24" class="qvd-clipboard-button" data-animation="${id}">` +
  '<path fill="currentColor" d="M15.5 1h-11a2 2 0 0 0-2 2v13h2V3h11V1zm3 4h-10a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V7a2 2 0 0 0-2-2zm0 16h-10V7h10v14z"/>' +
  '<path stroke="currentColor" fill="transparent" stroke-width="1.5" d="M9.5 13l3 3l5 -5" visibility="hidden">' +
  `<animate id="visibileAnimation-${id}" attributeName="visibility" from="hidden" to="visible" dur="0.2s" fill="freeze" begin="indefinite"/>` +
  `<animate id="hideAnimation-${id}" attributeName="visibility" from="visible" to="hidden" dur="1s" begin="visibileAnimation\\-${id}.end+1s" fill="freeze"/>` +
  "</path></svg>";

/** Puts a copy button beside each block of code. */
export function qvdCode({ renderer: { rules } }: MarkdownIt): void {
  const drawFence = rules.fence;
  rules.fence = (tokens, at, ...others) =>
    `<div class="qvd-clipboard">${drawFence?.(tokens, at, ...others) ?? ""}${drawButton(at)}</div>`;
}
