import { prepareBody } from "./markup/prepareBody.ts";

/** The first message takes far longer than the next ones: a page that waits for it begins early. */
export function warmUp(): void {
  prepareBody("<style>p { color: red }</style><p>A</p>", "");
  // The dates of quotes: the first one loads the names of months and zones.
  new Date().toLocaleString();
  // The picture with all icons. This one has no name and draws nothing.
  const icon = document.body.appendChild(document.createElement("i"));
  icon.className = "icon-svg";
  icon.getBoundingClientRect();
  icon.remove();
}
