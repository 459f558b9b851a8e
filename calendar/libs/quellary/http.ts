export interface Endpoint {
  protocol?: string;
  hostname?: string;
  port?: string;
  username?: string;
  password?: string;
  pathname?: string;
  query?: Readonly<Record<string, string | readonly string[]>>;
}

/** What is not said is the page's own. */
export function createUrl({ query = {}, ...parts }: Endpoint): string {
  const url = new URL("/", location.href);
  // Only "http:" and "https:" can be exchanged in place, and a port belongs to its host.
  url.port = "";
  Object.assign(url, { port: parts.hostname ? "" : location.port }, parts);
  for (const [name, value] of Object.entries(query)) {
    for (const each of [value].flat()) {
      url.searchParams.append(name, each);
    }
  }
  return url.href;
}

export interface JsonRequest extends Endpoint {
  method?: string;
  mode?: RequestMode;
  credentials?: RequestCredentials;
  body?: object;
}

/** The JSON of a good reply. Of a bad one the error has the text, the status and the text's fields. */
export async function getJsonRes(endpoint: JsonRequest, options: JsonRequest): Promise<unknown> {
  const { method, mode, credentials, body, ...address } = { ...endpoint, ...options };
  const reply = await fetch(createUrl(address), {
    ...(method && { method }),
    ...(mode && { mode }),
    ...(credentials && { credentials }),
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(body),
  });
  if (reply.ok) {
    return reply.json();
  }
  const text = await reply.text();
  throw Object.assign(new Error(text), { status: reply.status }, readFields(text));
}

function readFields(text: string): object {
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}
