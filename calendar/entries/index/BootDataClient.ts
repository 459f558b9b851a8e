/*
 * Fetches the boot data with one POST and brings two kinds of failure together: a redirect in
 * place of the models, and an error in the first model. A lost login may first be tried again with
 * a new token; other failures are reported, passed to redirectToLogin and thrown.
 */
import { reportServerFailure } from "../../core/monitoring/log/reportServerFailure.ts";
import { redirectToLogin } from "../../core/router/redirectToLogin.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { HttpClient, type RequestOptions } from "../../server/http/HttpClient.ts";
import type { ModelsResponse } from "../../server/models/ModelClient.ts";
import type { BootData } from "./BootDataStore.ts";

const NAME = "boot-dynamic-data";
const AUTH_ERROR = { code: "AUTH_NO_AUTH" };

/** Asks the calendar server for what it puts into the pages that it makes itself. */
export class BootDataClient extends HttpClient {
  constructor() {
    super(`${Environment.host}/api`);
  }

  async load(options: RequestOptions = {}): Promise<BootData> {
    // A reply of null becomes an empty object, so its fields can be read.
    const reply: ModelsResponse = Object(await this.post(`/${NAME}`, undefined, options));
    const [model] = reply.models ?? [];
    const isRedirected = !reply.models && reply.status === 302;
    const error = isRedirected ? AUTH_ERROR : model?.error;
    if (!error) {
      return Object(model?.data);
    }
    const isLoginLost = Object(error).code === AUTH_ERROR.code;
    // The second try carries tokenUpdated, so a login that is still lost fails there instead of
    // asking for tokens without end.
    if (isLoginLost && Environment.isStaticPageInMobileApp && !options.tokenUpdated) {
      return this.retryWithUpdatedToken(() => this.load({ ...options, tokenUpdated: true }));
    }
    if (isRedirected) {
      reportServerFailure({ name: NAME }, "no_auth");
      redirectToLogin(error);
      throw error;
    }
    const { reqid, timestamp: time, version: sver } = reply;
    reportServerFailure({ reqid, time, sver, name: model?.name ?? NAME, error });
    redirectToLogin(error);
    throw { ...Object(error), reqid };
  }
}
