import { useDispatch, useSelector } from "react-redux";
import { calendar } from "../../../settings.ts";
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import {
  getZoomCreatorPlanTypeSelector,
  hasParlocamLinkSelector,
} from "../../core/eventForm/selectors.ts";
import { getDraftHasConferenceUrl } from "../../core/events/selectors.ts";
import { change } from "../../core/forms/actions.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { Spinner, VornIcon, VornRadioButton } from "../../kit/wrappers/index.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import styles from "./EventVideoField.module.css";

const SERVICES = ["parlocam", "zoom"] as const;

/** Adds a video meeting of one of two services. */
export function EventVideoField({ form, selector }: FieldProps) {
  const dispatch = useDispatch();
  const hasLink = useSelector(hasParlocamLinkSelector(form));
  const hasAddress = useSelector(getDraftHasConferenceUrl);
  const plan = useSelector(getZoomCreatorPlanTypeSelector(form));
  const isParlocam = useSelector((state: CalendarState) => selector(state, "addParlocamLink"));
  const isZoom = useSelector((state: CalendarState) => selector(state, "addZoomLink"));
  if (!AppConfig.domainConfig.enableParlocam || hasLink || hasAddress) {
    return null;
  }
  const chosen = isParlocam ? "parlocam" : isZoom ? "zoom" : "none";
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
            freeWidth
            value={chosen}
            onChange={(service) => {
              dispatch(change(form, "addParlocamLink", service === "parlocam"));
              dispatch(change(form, "addZoomLink", service === "zoom"));
            }}
          >
            <VornRadioButton.Radio value="none">
              {Localizer.get("event", "videoconference_type_none")}
            </VornRadioButton.Radio>
            {services.map((service) => (
              <VornRadioButton.Radio key={service} value={service}>
                <VornIcon style={{ width: 16, opacity: service === chosen ? undefined : 0.5 }}>
                  <SvgIcon glyph={service} width={16} height={16} />
                </VornIcon>
                {Localizer.get("event", `videoconference_type_${service}`)}
              </VornRadioButton.Radio>
            ))}
          </VornRadioButton>
          {isZoom && (
            <div className={styles.note}>{Localizer.get("event", "zoom_will_be_added")}</div>
          )}
          {isParlocam && <ExternalMeeting form={form} selector={selector} />}
        </>
      )}
    </EventFormField>
  );
}

/** Whether people from outside the organisation may come. */
function ExternalMeeting({ form, selector }: Pick<FieldProps, "form" | "selector">) {
  const dispatch = useDispatch();
  const value = useSelector((state: CalendarState) => selector(state, "parlocamAllowExternal"));
  return (
    <div className={styles.external}>
      <CheckboxField
        input={{
          value,
          onChange: (next) => dispatch(change(form, "parlocamAllowExternal", next)),
        }}
        text={Localizer.get("event", "parlocam_allowExternal_true")}
      />
    </div>
  );
}
