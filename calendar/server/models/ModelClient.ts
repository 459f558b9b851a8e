import { reportServerFailure } from "../../core/monitoring/log/reportServerFailure.ts";
import type { ServerError } from "../../core/notifications/serverErrors.tsx";
import { redirectToLogin } from "../../core/router/redirectToLogin.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { HttpClient, type RequestOptions } from "../http/HttpClient.ts";
import { ModelReplyCache } from "./ModelReplyCache.ts";
import type { ModelData, ModelName, ModelParams } from "./models.ts";

export interface ModelOptions extends RequestOptions {
  /** Asks the server once for equal parameters, for the page's life. */
  cache?: boolean;
  /** The repeat of a call after the key was renewed: there is only one. */
  ckeyUpdated?: boolean;
}

/** The reply to a request that names one model. */
export interface ModelsResponse {
  models?: { name?: string; data?: unknown; error?: ServerError | "ckey" }[];
  reqid?: string;
  timestamp?: number;
  version?: string;
  /** In the place of models: the login is lost. */
  status?: number;
}

/** The server may have done the work although its answer was lost: no second try makes it twice. */
const isSentOnce = (name: string) =>
  name === "create-event" || name === "do-import-ics" || name.startsWith("do-create-");

const AUTH_ERROR = { code: "AUTH_NO_AUTH" } as const;

/** Asks the calendar server for one model at a time. */
export class ModelClient extends HttpClient {
  private readonly replies = new ModelReplyCache();
  private renewal: Promise<void> | undefined;

  constructor() {
    super(Environment.host + Environment.apiRoot);
  }

  /** Gives the model's data; rejects with the server's error. */
  ask<Name extends ModelName>(
    name: Name,
    params?: ModelParams<Name>,
    options: ModelOptions = {},
  ): Promise<ModelData<Name>> {
    const send = () => this.send(name, params, options) as Promise<ModelData<Name>>;
    return options.cache ? this.replies.get(`/${name}`, params ?? {}, send) : send();
  }

  private async send(
    name: ModelName,
    params: object | undefined,
    options: ModelOptions,
  ): Promise<unknown> {
    if (name !== "ckey") {
      await this.renewal;
    }
    const sentKey = this.ckey;
    const reply = await this.sendOnce(name, params, options);
    const [model] = reply.models ?? [];
    const isLoginLost = !reply.models && reply.status === 302;
    const error = isLoginLost ? AUTH_ERROR : model?.error;

    if (error === "ckey" && name !== "ckey") {
      if (!options.ckeyUpdated) {
        await this.renewKey(sentKey);
        return this.send(name, params, { ...options, ckeyUpdated: true });
      }
      reportServerFailure({ name }, "ckey_update_failure");
    }
    if (!error) {
      if (!model) {
        throw new Error(`The reply lacks ${name}`);
      }
      return model.data;
    }
    const { code } = Object(error) as ServerError;
    const mayAskForToken = Environment.isStaticPageInMobileApp && !options.tokenUpdated;
    if (code === AUTH_ERROR.code && mayAskForToken) {
      return this.retryWithUpdatedToken(() =>
        this.send(name, params, { ...options, ckeyUpdated: false, tokenUpdated: true }),
      );
    }
    if (isLoginLost) {
      reportServerFailure({ name }, "no_auth");
      redirectToLogin(AUTH_ERROR);
      throw AUTH_ERROR;
    }
    const { reqid, timestamp: time, version: sver } = reply;
    reportServerFailure({ reqid, time, sver, name: model?.name ?? name, error });
    redirectToLogin(error);
    throw { ...(error === "ckey" ? {} : error), reqid };
  }

  private async sendOnce(
    name: ModelName,
    params: object | undefined,
    options: ModelOptions,
  ): Promise<ModelsResponse> {
    const attempts = isSentOnce(name) ? { attempts: 1 } : {};
    const reply = await (name === "do-import-ics"
      ? this.post("/import", params, attempts)
      : this.post(
          `/models?_models=${name}`,
          { models: [{ name, ...(params ? { params } : {}) }] },
          { ...attempts, ...options },
        ));
    return Object(reply) as ModelsResponse;
  }

  /** One renewal serves all calls whose key was too old; a late one finds the new key. */
  private renewKey(sentKey: string | undefined): Promise<void> {
    if (sentKey !== this.ckey) {
      return Promise.resolve();
    }
    this.renewal ??= this.ask("ckey")
      .then(({ ckey }) => {
        this.ckey = ckey;
      })
      .finally(() => {
        this.renewal = undefined;
      });
    return this.renewal;
  }
}
