import { Environment } from "../../core/runtime/environment.ts";
import type { RequestOptions } from "../http/HttpClient.ts";

/**
 * What was done last still reaches the server when the page is closed. Web views of 2020 send
 * nothing at all in this way to another host than the page's.
 */
export const getChangeOptions = (): RequestOptions => ({
  keepalive: Environment.host.endsWith(`//${globalThis.window?.location?.host}`),
});
