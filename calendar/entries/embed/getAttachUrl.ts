import type { LayerId } from "../../core/events/EventData.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";

/**
 * Where a visitor adds a shown layer to his own calendar. A layer that only its token opens is
 * subscribed to outside of the house: its owner shares it with nobody there.
 */
export function getAttachUrl(
  id: LayerId | null,
  layerName: string | null,
  privateToken?: string,
): string {
  const { timezoneId: tz } = AppConfig.date;
  const layer = { layer_name: layerName };
  const feed = toSearch({ private_token: privateToken, tz_id: tz });
  const query =
    privateToken && !Environment.isCorp
      ? {
          ...layer,
          modal: "confirmFeeding",
          ics: `${AppConfig.urls.calendar}/export/ics.xml${feed}`,
        }
      : {
          ...layer,
          layer_ids: id,
          tz_id: tz,
          modal: "confirmSharing",
          private_token: privateToken,
        };
  return `${Environment.host}/${toSearch(query)}`;
}
