/**
 * Script of its own: the native application names it in the page's libraries when it wants to pass
 * argument lists that are too long for one script call.
 */
function proxiedJsCall(jsFunction: (...args: unknown[]) => unknown, requestId: unknown): void {
  if (!globalThis.mail) {
    throw new Error("proxiedJsCall needs the native object");
  }
  const args: unknown = JSON.parse(globalThis.mail.getProxiedJsParams(requestId));
  if (!Array.isArray(args)) {
    throw new Error("proxiedJsCall needs a list of arguments");
  }
  jsFunction(...args);
}

Object.assign(globalThis, { proxiedJsCall });
