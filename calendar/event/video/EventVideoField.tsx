/*
 * Draws the form row where a meeting gets a Parlocam link, a Zoom link or neither. The choice
 * isn't stored as such: it is derived from two boolean form fields, and a click writes both of
 * them. The Zoom plan of the creator comes from the store and decides what is offered, so a
 * spinner stands in for the choice while the plan is null. Below the radio buttons, Zoom adds a
 * note and Parlocam a checkbox for outside access.
 */
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { calendar } from "../../../settings.ts";
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import {
  getZoomCreatorPlanTypeSelector,
  hasParlocamLinkSelector,
} from "../../core/eventForm/selectors.ts";
import { getDraftHasConferenceUrl } from "../../core/events/selectors.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { Spinner, VornIcon, VornRadioButton } from "../../kit/wrappers/index.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { useFieldValue } from "../fields/useFieldValue.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import styles from "./EventVideoField.module.css";

/**
 * Each name is also the radio value, the glyph and the end of a text key, so a new service needs
 * an icon and a text under the same name. The order is that of the buttons.
 */
const SERVICES = ["parlocam", "zoom"] as const;

/** Adds a video meeting of one of two services. */
export function EventVideoField(field: FieldProps) {
  const { form } = field;
  const hasLink = useSelector(hasParlocamLinkSelector(form));
  const hasAddress = useSelector(getDraftHasConferenceUrl);
  const plan = useSelector(getZoomCreatorPlanTypeSelector(form));
  const [isParlocam, addParlocam] = useFieldValue(field, "addParlocamLink");
  const [isZoom, addZoom] = useFieldValue(field, "addZoomLink");
  // A meeting that already has a link or a conference address needs no second one.
  if (!AppConfig.domainConfig.enableParlocam || hasLink || hasAddress) {
    return null;
  }
  // Should both fields be set, Parlocam is the one shown as chosen.
  const chosen = isParlocam ? "parlocam" : isZoom ? "zoom" : "none";
  // A null plan passes this filter too, but then the spinner is drawn instead of the list.
  const services = SERVICES.filter(
    (service) => service !== "zoom" || plan !== calendar.unlicensedZoomPlan,
  );
  return (
    <EventFormField label={Localizer.get("event", "videoconference")}>
      {plan === null ? (
        <div className={styles.loading}>
          <Spinner size="xs" />
        </div>
      ) : (
        <>
          <VornRadioButton
            view="default"
            freeWidth
            value={chosen}
            onChange={(service) => {
              // Both fields are written on each change, so picking one service clears the other,
              // and "none" clears both.
              addParlocam(service === "parlocam");
              addZoom(service === "zoom");
            }}
          >
            <VornRadioButton.Radio value="none">
              {Localizer.get("event", "videoconference_type_none")}
            </VornRadioButton.Radio>
            {services.map((service) => (
              <VornRadioButton.Radio key={service} value={service}>
                <VornIcon cls={classNames(styles.icon, service !== chosen && styles.faint)}>
                  <SvgIcon glyph={service} width={16} height={16} />
                </VornIcon>
                {Localizer.get("event", `videoconference_type_${service}`)}
              </VornRadioButton.Radio>
            ))}
          </VornRadioButton>
          {isZoom && (
            <div className={styles.note}>{Localizer.get("event", "zoom_will_be_added")}</div>
          )}
          {isParlocam && <ExternalMeeting {...field} />}
        </>
      )}
    </EventFormField>
  );
}

/** Whether people from outside the organisation may come. */
function ExternalMeeting(field: FieldProps) {
  const [value, onChange] = useFieldValue(field, "parlocamAllowExternal");
  return (
    <div className={styles.external}>
      <CheckboxField
        input={{ value, onChange }}
        text={Localizer.get("event", "parlocam_allowExternal_true")}
      />
    </div>
  );
}
