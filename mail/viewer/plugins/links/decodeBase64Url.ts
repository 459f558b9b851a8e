/** Gives no text for whatever is not base64url of UTF-8. */
export function decodeBase64Url(encoded: string): string {
  try {
    const bytes = atob(encoded.replace(/-/g, "+").replace(/_/g, "/"));
    const codes = Uint8Array.from(bytes, (byte) => byte.charCodeAt(0));
    return new TextDecoder("utf-8", { fatal: true }).decode(codes);
  } catch {
    return "";
  }
}
