import { Api } from "../../mail/viewer/models/Api.ts";
import { ModelsApi } from "../../mail/viewer/models/ModelsApi.ts";

export interface MobileApiClient {
  /** The data of one model; nothing when the server has none for the user. */
  load(model: string, params?: Record<string, unknown>): Promise<unknown>;
}

/** Asks the models interface at the address, as the user whose token it is. */
export function createMobileApiClient(
  address: string,
  uid: string,
  token: string,
): MobileApiClient {
  const api = new Api(address, {
    getAdditionalHeaders: () => ({ Authorization: `OAuth ${token}` }),
    getAdditionalBodyFields: () => ({ uid }),
  });
  const models = new ModelsApi(api, { modelsQueryParameter: "_models" });
  return {
    async load(name, params) {
      const [result] = await models.request([{ name, params }]);
      return models.isModelResolved(result) ? result.data : undefined;
    },
  };
}
