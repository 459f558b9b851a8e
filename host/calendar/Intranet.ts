/*
 * Answers, from fixed data, the requests that a page would send to link, name, tracker and survey
 * services. The script text runs in the page and wraps `fetch`: the origin of a known host gives
 * way to the local prefix, and the rest of the address stays as it was. `answer` then picks a
 * reply by the path alone and ends in a 404. Its one lasting state is the set of viewed keys: a
 * request for a single issue adds to it, and later searches report it.
 */
import { calendarServices } from "../../settings.ts";
import { toFile } from "../toFile.ts";
import type { PlayedReply, PlayedRequest } from "./answer.ts";
import { findPerson } from "./sample/people.ts";

export const INTRANET = "/intranet";

/** Sends to the host what the page would ask the intranet. */
export const intranetScript = `<script nonce="{{NONCE}}">{
  const send = window.fetch;
  const services = /^https:\\/\\/(${[calendarServices.links, calendarServices.inflector, new URL(calendarServices.trackerApi).host].join("|")})(?=\\/)/;
  window.fetch = (address, options) =>
    send(typeof address === "string" ? address.replace(services, "${INTRANET}") : address, options);
}</script>`;

/** What links of the sample lead to; the service knows no others. */
const documents: Record<string, object> = {
  "https://documents.example.com/programme": {
    type: "list",
    separator: " by ",
    value: [
      { type: "string", value: "Programme, second draft" },
      { type: "user", login: "clara.neumann" },
    ],
    completed: true,
    ttl: 300,
  },
};

const congratulations = [
  ["CONGRATS-3", "amira.nasser", "nora.lind", "Хорошо!", "May every stage stand in time!"],
  ["CONGRATS-2", "theo.lang", "nora.lind", "Спасибо 2022 раза", "Thank you for this year."],
  [
    "CONGRATS-1",
    "nora.lind",
    "clara.neumann",
    "Елки ж зеленые",
    "To a year full of good bookings!",
  ],
] as const;

const FORM = `<!doctype html><title>Congratulate</title><style>input, textarea { padding: 8px; font: inherit }</style>
<form style="display:grid;gap:16px;padding:32px;font:15px system-ui">
<label>To <input name="receiver"></label><textarea rows="6" placeholder="Your congratulation"></textarea>
</form><script>document.forms[0].receiver.value = new URLSearchParams(location.search).get("receiver") || ""</script>`;

const toJson = (data: unknown) => toFile(".json", JSON.stringify(data));

/** Plays the services that the maker's own people have: links, names, the tracker and its forms. */
export class Intranet {
  private readonly viewed = new Set<string>();

  /**
   * Expects the path without the `/intranet` prefix, since the checks look at its very beginning.
   */
  answer(path: string, { body }: PlayedRequest): PlayedReply {
    // `Object` turns a null or undefined body into an empty object, so the defaults apply and
    // nothing throws.
    const { links = [], login = "", filter = {} } = Object(body);
    const [, avatarOf] = /^\/api\/v1\/user\/([^/]+)/.exec(path) ?? [];
    if (avatarOf) {
      return { status: 302, headers: { location: `/avatars/${avatarOf}` } };
    }
    if (path.startsWith("/quellary/")) {
      // An address without a document gets undefined, which JSON leaves out: the page finds no
      // entry for it.
      return toJson({
        data: Object.fromEntries(links.map((url: string) => [url, documents[url]])),
      });
    }
    if (path === "/inflector") {
      // Only the first two words of the name are used. For an unknown login the list is empty, so
      // the login itself serves as the name and `lastName` drops out of the JSON.
      const [name = login, lastName] = findPerson(login)?.name.split(" ") ?? [];
      return toJson({ name, lastName });
    }
    // Has to stand before the check for `/v2/issues/`, which would otherwise take `_search` for
    // the key of a viewed issue.
    if (path === "/v2/issues/_search") {
      return toJson(this.findCongratulations(Object.keys(filter)));
    }
    if (path.startsWith("/v2/issues/")) {
      this.viewed.add(path.slice("/v2/issues/".length));
      return toJson({});
    }
    return path.startsWith("/surveys/") ? toFile(".html", FORM) : { status: 404 };
  }

  private findCongratulations(asked: readonly string[]) {
    const field = (name: string) => `${calendarServices.congratulationFields}--${name}`;
    const toUser = (login: string) => ({ id: login, display: findPerson(login)?.name, self: "" });
    // Only the keys of the filter count, not their values. With the receiver's field among them,
    // rows not sent by nora.lind remain, CONGRATS-3 and CONGRATS-2; without it, CONGRATS-1, which
    // she sent.
    const isReceived = asked.includes(field("receiver"));
    return congratulations
      .filter(([, sender]) => (sender === "nora.lind") !== isReceived)
      .map(([key, sender, receiver, image, message]) => ({
        key,
        [field("sender")]: toUser(sender),
        [field("receiver")]: toUser(receiver),
        [field("image")]: image,
        [field("message")]: message,
        [field("isViewed")]: String(this.viewed.has(key)),
      }));
  }
}
