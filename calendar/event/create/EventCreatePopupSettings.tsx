/*
 * Draws the button and the popup in which the user switches the optional fields of the short form
 * on and off. The outer component holds whether the popup is open, and nothing else. The switches
 * keep no state of their own: they read their values from the settings in the store and dispatch
 * each change back as a settings update, which comes round to them as a new value.
 */
import { useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getAddableLayers } from "../../core/layers/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import type { PopupContext } from "../../core/settings/SettingsRecord.ts";
import { getSettings } from "../../core/settings/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, VornIcon, VornPopup } from "../../kit/wrappers/index.ts";
import styles from "./EventCreatePopup.module.css";
import {
  CREATE_POPUP_FIELDS,
  type CreatePopupField,
  getCreatePopupSettingKey,
} from "./popupFields.ts";
import { Tumbler } from "./Tumbler.tsx";

/** Chooses the fields that the short form shows in its place. */
export function EventCreatePopupSettings({ formContext }: { formContext: PopupContext }) {
  // The popup takes its place from this element, so the ref has to be handed to the button through
  // innerRef.
  const button = useRef<HTMLElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <VornButton
        theme="clear"
        size="s"
        innerRef={button}
        cls={isOpen ? styles.settingsOpen : styles.settings}
        title={Localizer.get("event", "createPopupSettings_showFields")}
        attrs={{ "aria-expanded": isOpen }}
        onClick={() => setIsOpen(!isOpen)}
      >
        <VornIcon>
          <SvgIcon glyph={SvgIcon.GLYPHS.settings} width={20} height={20} />
        </VornIcon>
      </VornButton>
      <VornPopup
        autoclosable
        takesFocus
        hiding={false}
        anchor={button}
        directions={["bottom-right"]}
        visible={isOpen}
        onOutsideClick={() => setIsOpen(false)}
      >
        <Switches formContext={formContext} />
      </VornPopup>
    </>
  );
}

function Switches({ formContext }: { formContext: PopupContext }) {
  const dispatch = useDispatch();
  const settings = useSelector(getSettings);
  // A single layer leaves nothing to choose. The form puts the same test to its layer row, so no
  // switch without effect is offered.
  const hasLayers = useSelector((state: CalendarState) => getAddableLayers(state).length > 1);
  const isOffered: Partial<Record<CreatePopupField, boolean>> = {
    layerId: hasLayers,
    // Only there these fields can be shown.
    optionalAttendees: Environment.isCorp,
    resources: Environment.isCorp,
  };
  // A field that the table leaves out reads as undefined and stays; only an explicit false drops
  // it. With one layer and outside corp, layerId, optionalAttendees and resources go and the rest
  // remain.
  const fields = CREATE_POPUP_FIELDS.filter((field) => isOffered[field] ?? true);
  return (
    <div className={styles.switches}>
      <div className={styles.switchesTitle}>
        {Localizer.get("event", "createPopupSettings_showFields")}
      </div>
      {fields.map((field) => {
        // The context is part of the key, so a switch changes the setting that belongs to the form
        // around it.
        const key = getCreatePopupSettingKey(formContext, field);
        return (
          <Tumbler
            key={field}
            text={Localizer.find("event", `fieldTitle_${field}`) || field}
            value={settings[key]}
            onChange={(value) =>
              dispatch(
                settingsActions.updateSettings({
                  values: { [key]: value },
                  options: { optimisticUpdate: true },
                }),
              )
            }
          />
        );
      })}
    </div>
  );
}
