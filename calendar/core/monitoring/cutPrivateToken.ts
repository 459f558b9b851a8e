const SECRET = "private_token";

/**
 * An address without the secret that opens a shared layer. Addresses inside its query, such as the
 * one of a feed, may carry it, too.
 */
export function cutPrivateToken(address: string): string {
  const [, path = "", query = "", hash = ""] = /^([^?#]*)\??([^#]*)(.*)$/.exec(address) ?? [];
  if (!query) {
    return address;
  }
  // The page's early scripts run before old web views have got `flatMap`.
  const entries = query.split("&").map((entry) => {
    const [, name = "", value = ""] = /^([^=]*)=?(.*)$/.exec(entry) ?? [];
    if (decode(name) === SECRET) {
      return undefined;
    }
    const decoded = decode(value);
    const harmless = decoded?.includes(SECRET) ? cutPrivateToken(decoded) : decoded;
    if (harmless === undefined) {
      // What can't be read may hold it.
      return value.includes(SECRET) ? `${name}=` : entry;
    }
    return harmless === decoded ? entry : `${name}=${encodeURIComponent(harmless)}`;
  });
  const kept = entries.filter((entry) => entry !== undefined);
  return path + (kept.length > 0 ? `?${kept.join("&")}` : "") + hash;
}

function decode(text: string): string | undefined {
  try {
    return decodeURIComponent(text.replace(/\+/g, " "));
  } catch {
    return undefined;
  }
}
