import type { TransportConfig } from "../types.ts";
import type { Api, RequestOptions } from "./Api.ts";
import { ApiCache } from "./ApiCache.ts";

export interface ModelRequest {
  name: string;
  params?: Record<string, unknown> | undefined;
}

/** The server's record for one model: resolved when it holds `data`, rejected when `error`. */
export type ModelResult = Record<string, unknown>;

export interface InterceptorModel {
  params: ModelRequest;
  result: ModelResult | undefined;
}

/** Sees every reply; the results in the list that it gives back become the request's results. */
export type ResponseInterceptor = (
  models: InterceptorModel[],
  modelsApi: ModelsApi,
  reply: unknown,
) => Promise<InterceptorModel[]>;

interface ModelsOptions extends RequestOptions {
  /** Answer from the client's own cache where it can, and fill it. */
  cache?: boolean;
}

export const isNotNullObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null;

/** What lies beyond Latin-1 cannot travel in a header; the escapes parse to the same text. */
const toHeaderJson = (value: unknown) =>
  JSON.stringify(value ?? {}).replace(
    /[\u007f-\uffff]/g,
    (unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, "0")}`,
  );

/** Asks the mail server for several named models in one request. */
export class ModelsApi {
  private readonly cache = new ApiCache();
  private readonly modelsQueryParameter: string;
  private readonly responseInterceptor: ResponseInterceptor | undefined;

  constructor(
    private readonly api: Api,
    config: TransportConfig["modelsApiConfig"],
    interceptors?: { response?: ResponseInterceptor },
  ) {
    this.modelsQueryParameter = config.modelsQueryParameter;
    this.responseInterceptor = interceptors?.response;
  }

  /** Equal models are sent once and share their result. */
  async request(
    models: readonly ModelRequest[],
    { cache = false, ...options }: ModelsOptions = {},
  ): Promise<(ModelResult | undefined)[]> {
    const asked = new Map(models.map((model) => [this.getModelKey(model), model]));
    const results = new Map<string, ModelResult | undefined>();
    for (const [key, { name, params }] of asked) {
      if (cache && this.cache.has(name, params)) {
        results.set(key, { name, data: this.cache.get(name, params) });
        asked.delete(key);
      }
    }
    const resultOf = (model: ModelRequest) => results.get(this.getModelKey(model));
    if (asked.size === 0) {
      return models.map(resultOf);
    }

    const sent = [...asked.values()];
    const reply = await this.api.post(this.getUrl(sent), { models: sent }, options);
    const answers = this.handleMultiResponse(sent, reply, cache);
    sent.forEach((model, index) => {
      results.set(this.getModelKey(model), answers[index]);
    });
    const answered = models.map((params) => ({ params, result: resultOf(params) }));
    const seen = (await this.responseInterceptor?.(answered, this, reply)) ?? answered;
    return seen.map(({ result }) => result);
  }

  async postFormData(
    name: string,
    formData: FormData,
    params?: Record<string, unknown>,
    options: ModelsOptions = {},
  ): Promise<ModelResult | undefined> {
    options.headers = { ...options.headers, "x-zelmar-header-params": toHeaderJson(params) };
    options.autoContentType = true;
    const { cache = false, ...requestOptions } = options;
    const model = { name, params };
    const reply = await this.api.post(this.getUrl([model]), formData, requestOptions);
    return this.handleMultiResponse([model], reply, cache)[0];
  }

  isModelResolved(result: unknown): result is { data: unknown } {
    return isNotNullObject(result) && "data" in result;
  }

  isModelRejected(result: unknown): result is { error: unknown } {
    return isNotNullObject(result) && "error" in result;
  }

  private getModelKey({ name, params }: ModelRequest): string {
    return this.cache.key(name, params);
  }

  private getUrl(models: readonly ModelRequest[]): string {
    return `?${this.modelsQueryParameter}=${models.map(({ name }) => name).join(",")}`;
  }

  /** Results belong to the sent models by position. */
  private handleMultiResponse(
    sent: readonly ModelRequest[],
    reply: unknown,
    cache: boolean,
  ): (ModelResult | undefined)[] {
    const results = isNotNullObject(reply) && Array.isArray(reply.models) ? reply.models : [];
    return sent.map(({ name, params }, index) => {
      const result: unknown = results[index];
      if (cache && this.isModelResolved(result)) {
        this.cache.set(name, params, result.data);
      }
      return isNotNullObject(result) ? result : undefined;
    });
  }
}
