import type { TransportConfig } from "../types.ts";
import { Api } from "./Api.ts";
import { authInterceptors } from "./interceptors.ts";
import { ModelsApi } from "./ModelsApi.ts";

/** The client for the mail server that the host names. */
export function createModelsApi(config: TransportConfig): ModelsApi {
  const api = new Api(config.serverUri, config.apiConfig, config.logger);
  return new ModelsApi(api, config.modelsApiConfig, authInterceptors(config.authConfig));
}
