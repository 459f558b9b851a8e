import { vi } from "vitest";

/** What the library finds of a page. */
export function openWindow(parts: Record<string, unknown> = {}) {
  const posts: { address: string; body: string }[] = [];
  const view = Object.assign(new EventTarget(), {
    Promise,
    navigator: { userAgent: "UA" },
    location: { href: "https://page.test/a" },
    fetch: async (address: string, { body }: { body: string }) =>
      void posts.push({ address, body }),
    ...parts,
  });
  vi.stubGlobal("window", view);
  return { view, posts };
}

export interface Line {
  path: string | undefined;
  /** In their order, decoded. */
  vars: Record<string, string>;
}

export function readLines(body: string): Line[] {
  return body.split("\r\n").map((line) => {
    const variables = /\/vars=(.*)\/cts=/.exec(line)?.[1]?.split(",") ?? [];
    return {
      path: /\/path=([^/]*)/.exec(line)?.[1],
      vars: Object.fromEntries(variables.map((each) => each.split("=").map(decodeURIComponent))),
    };
  });
}
