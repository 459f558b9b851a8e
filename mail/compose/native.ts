/** The object that the native application injects into the compose page before it loads. */
interface NativeCompose {
  loaded(html: string): void;
  clicked(clientY: number): void;
  contentChanged(html: string): void;
  selectionChanged(top: number, bottom: number, border: unknown, direction: unknown): void;
  getProxiedJsParams(requestId: unknown): string;
  getQuote(): string;
  quoteExpanded(): void;
}

declare global {
  var Compose: NativeCompose;
}

/** The native application's way to pass argument lists that are too long for one script call. */
export function proxiedJsCall(
  jsFunction: (...args: unknown[]) => unknown,
  requestId: unknown,
): void {
  const args: unknown[] = JSON.parse(Compose.getProxiedJsParams(requestId));
  jsFunction(...args);
}
