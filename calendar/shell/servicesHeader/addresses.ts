/** The full address with these parameters in its query; nothing where there is no address. */
export function addQueryParams(
  address: string | undefined,
  params: Readonly<Record<string, string>> = {},
): string | undefined {
  if (!address) {
    return undefined;
  }
  const url = new URL(address, window.location.href);
  for (const [name, value] of Object.entries(params)) {
    url.searchParams.set(name, value);
  }
  return url.href;
}

/** Tells the other service where its visitor comes from. */
export const addFrom = (address: string | undefined, from: string) =>
  addQueryParams(address, { from });
