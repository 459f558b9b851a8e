/*
 * Turns a text of the dialect into markup for the page. The transform comes first, then references
 * to markup signs become the signs themselves, and the purifier goes over the result. It has to be
 * last, since the elements that writers typed exist only after the second step.
 */
import createPurifier from "dompurify";
import { qvdTransform } from "../../libs/qvd/transform.ts";
import "../../libs/qvd/client/qvd.css";
import "../../libs/qvd/client/runtime.ts";

const references: Readonly<Record<string, string>> = {
  "&amp;": "&",
  "&#38;": "&",
  "&lt;": "<",
  "&#60;": "<",
  "&gt;": ">",
  "&#62;": ">",
  "&apos;": "'",
  "&#39;": "'",
  "&quot;": '"',
  "&#34;": '"',
};

/**
 * The closing slash ends the host name, so a longer host that merely begins with one of these
 * doesn't match.
 */
const VIDEO =
  /^https:\/\/(www\.youtube\.com|player\.vimeo\.com|vine\.co|prezi\.com|mfr\.osf\.io)\//;

const purifier = createPurifier(window);
// A frame without an address doesn't match VIDEO either, and goes too.
purifier.addHook("uponSanitizeElement", (node) => {
  const isFrame = node instanceof HTMLIFrameElement && !VIDEO.test(node.src);
  // The dialect's own ones let a sign appear and go.
  const isAnimation =
    node instanceof SVGAnimateElement && node.getAttribute("attributeName") !== "visibility";
  if (isFrame || isAnimation) {
    node.remove();
  }
});
// Runs once the attributes are filtered, and overwrites a rel that the writer has set.
purifier.addHook("afterSanitizeAttributes", (node) => {
  if (node.getAttribute("target") === "_blank") {
    node.setAttribute("rel", "noopener noreferrer");
  }
});

/** Markup of a text in the dialect. Writers may put elements into it, but no script. */
export function renderQvd(text: string): string {
  const { html } = qvdTransform(text).result;
  // One pass only: &amp;lt; becomes &lt; and stays text. References outside the table, such as
  // &nbsp;, are kept.
  const withElements = html.replace(/&#?\w+;/g, (reference) => references[reference] ?? reference);
  return purifier.sanitize(withElements, {
    ADD_TAGS: ["iframe", "animate"],
    ADD_ATTR: ["target", "allowfullscreen", "note-type", "begin", "attributeName", "from", "to"],
    FORBID_TAGS: ["style", "form"],
  });
}
