/*
 * Composes the settings tab of a calendar out of form fields, choosing them by the kind of layer,
 * the user's rights and the environment. The fields read and write the form around them, so this
 * component passes them validators and flags but no values. Its one direct action is to request an
 * update of a feed. The conditions here have a counterpart in lacksSettings of EditLayerView,
 * which checks the same values while this tab is hidden, so the two must change together.
 */
import { useDispatch } from "react-redux";
import { calendarServices } from "../../../settings.ts";
import { layersActions } from "../../core/layers/actions.ts";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Link } from "../../kit/wrappers/index.ts";
import { ColorPicker } from "./ColorPicker.tsx";
import styles from "./EditLayerSettings.module.css";
import {
  LayerDefaultEventDuration,
  LayerEventsVisibility,
  LayerExtraParams,
  LayerName,
  LayerNotifications,
  LayerUrl,
} from "./fields.tsx";
import { validateEventDuration, validateLayerFeedUrl, validateLayerName } from "./validators.ts";

interface EditLayerSettingsProps {
  layer: LayerRecord;
  isCorporate: boolean;
  readOnly: boolean;
}

export function EditLayerSettings({ layer, isCorporate, readOnly }: EditLayerSettingsProps) {
  const dispatch = useDispatch();
  const { id, isOwner } = layer;
  const isUserLayer = layer.type === "user";
  // Renaming depends on full rights and not on ownership, which decides about the visibility and
  // default switches below.
  const canRename = layer.hasFullRights();
  return (
    <>
      {!isUserLayer && (
        <LayerUrl
          validate={validateLayerFeedUrl}
          onUpdaterClick={() => {
            // The button is drawn in read-only mode as well, so the click has to be ignored here.
            // A layer without an id has nothing to be requested by.
            if (id !== null && !readOnly) {
              dispatch(layersActions.updateFeed(id));
            }
          }}
        />
      )}
      {/* Nobody can be asked for a name that he may not give. */}
      <LayerName validate={canRename ? validateLayerName : undefined} disabled={!canRename} />
      {isCorporate && (
        <p className={styles.note}>
          {Localizer.get("aside", "corporateLayer")}
          {"\u00a0"}
          <Link url={getCorporateEventsUrl()} target="_blank">
            {Localizer.get("header", "services_wiki")}
          </Link>
        </p>
      )}
      <ColorPicker />
      <LayerNotifications />
      {Environment.isCorp && <LayerDefaultEventDuration validate={validateEventDuration} />}
      {isUserLayer && isOwner && <LayerEventsVisibility />}
      {isUserLayer && (
        <LayerExtraParams
          showIsDefault={isOwner}
          disableIsDefault={layer.isDefault}
          showAffectAvailability
          showNotifyAboutEventChanges={!isOwner}
        />
      )}
    </>
  );
}

/**
 * Russian gets the path ending in public-events/, and every other locale gets public-events-en/.
 * Being a const below its use, it may be called during rendering but not while the module is still
 * loading.
 */
const getCorporateEventsUrl = () =>
  `${calendarServices.wiki}/calendar/public-events${Session.locale === "ru" ? "" : "-en"}/`;
