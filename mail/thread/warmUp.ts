import { prepareBody } from "./markup/prepareBody.ts";

/** The first message takes far longer than the next ones: a page that waits for it begins early. */
export function warmUp(): void {
  prepareBody("<style>p { color: red }</style><p>A</p>", "");
  // The dates of quotes: the first one loads the names of months and zones.
  new Date().toLocaleString();
}
