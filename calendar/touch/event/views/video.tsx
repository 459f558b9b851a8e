/*
 * Draws the video meeting rows of the touch event form: one component for a single service,
 * another for a choice of two. Both read and write the form through useFieldValue, so they keep no
 * state of their own and a change shows up wherever the same field is read. Both draw nothing once
 * the event already has a meeting link. The setting for outside guests is shared by them and
 * appears after a Parlocam meeting has been chosen.
 */
import { useSelector } from "react-redux";
import { calendar } from "../../../../settings.ts";
import { TouchTumbler } from "../../../common/touchControls/TouchTumbler.tsx";
import {
  getZoomCreatorPlanTypeSelector,
  hasParlocamLinkSelector,
} from "../../../core/eventForm/selectors.ts";
import { getDraftHasConferenceUrl } from "../../../core/events/selectors.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { Spinner, VornIcon, VornRadioButton } from "../../../kit/wrappers/index.ts";
import fields from "../fields.module.css";
import { useTouchForm } from "../touchForm.ts";
import styles from "./views.module.css";

/**
 * The field names are narrowed to the two yes-or-no fields, so that the tumbler's value can be
 * written back as it comes.
 */
interface SwitchProps {
  text: string;
  field: "addParlocamLink" | "parlocamAllowExternal";
  disabled?: boolean;
}

function Switch({ text, field, disabled }: SwitchProps) {
  const form = useTouchForm();
  // The default covers undefined alone; a null in the form is turned into false by Boolean further
  // down.
  const [value = false, onChange] = useFieldValue(form, field);
  return (
    <div className={fields.row}>
      {text}
      <TouchTumbler
        label={text}
        value={Boolean(value)}
        disabled={disabled}
        tabIndex={form.inputs.tabIndex}
        onChange={onChange}
      />
    </div>
  );
}

/** Whether people from outside the organisation may come. */
const ExternalMeeting = () => (
  <Switch
    field="parlocamAllowExternal"
    text={Localizer.get("event", "parlocam_allowExternal_true")}
  />
);

/** A video meeting where there is one service only. */
export function TouchParlocamField() {
  // There are three outcomes: nothing when the link exists, a tumbler that asks for the link
  // outside the corporate environment, and in the corporate one just the guest setting, once
  // addParlocamLink is set elsewhere in the form.
  const form = useTouchForm();
  const hasLink = useSelector(hasParlocamLinkSelector(form.form));
  const [isAdded] = useFieldValue(form, "addParlocamLink");
  const title = Localizer.get("event", "fieldTitle_parlocam");
  if (hasLink) {
    return null;
  }
  // Inside the Parlocam app the tumbler is still drawn but disabled, so the user sees its state
  // and can't change it here.
  if (!Environment.isCorp) {
    return <Switch field="addParlocamLink" text={title} disabled={Environment.isParlocamApp} />;
  }
  return (
    isAdded && (
      <TouchEventFormField editingTheme title={title}>
        <ExternalMeeting />
      </TouchEventFormField>
    )
  );
}

/**
 * The order here is the order of the radio buttons. Each name also serves as the radio value, the
 * icon's glyph and the end of a text key, so a new entry needs all of these.
 */
const SERVICES = ["parlocam", "zoom"] as const;

/** A video meeting of one of two services. */
export function TouchVideoField() {
  // The hooks stand above the early return because React needs the same hooks in the same order on
  // each render.
  const field = useTouchForm();
  const hasParlocam = useSelector(hasParlocamLinkSelector(field.form));
  const [data] = useFieldValue(field, "eventData");
  const hasAddress = useSelector(getDraftHasConferenceUrl);
  const plan = useSelector(getZoomCreatorPlanTypeSelector(field.form));
  // Two separate booleans stand behind one radio group. If both were set, Parlocam would be shown
  // as chosen, since it is tested first.
  const [isParlocam, addParlocam] = useFieldValue(field, "addParlocamLink");
  const [isZoom, addZoom] = useFieldValue(field, "addZoomLink");
  if (hasParlocam || data?.hasZoomLink || hasAddress) {
    return null;
  }
  // Zoom is dropped for the unlicensed plan alone. While the plan is null the list isn't drawn at
  // all: a spinner stands in its place, so that Zoom doesn't appear and then vanish.
  const services = SERVICES.filter(
    (service) => service !== "zoom" || plan !== calendar.unlicensedZoomPlan,
  );
  return (
    <TouchEventFormField editingTheme title={Localizer.get("event", "videoconference")}>
      {plan === null ? (
        <div className={fields.row}>
          <Spinner size="xs" />
        </div>
      ) : (
        <>
          <div className={fields.row}>
            <VornRadioButton
              freeWidth
              view="default"
              value={isParlocam ? "parlocam" : isZoom ? "zoom" : "none"}
              onChange={(service) => {
                // Both fields are written on each choice, which keeps them exclusive: "zoom" gives
                // false and true, "none" gives false twice.
                addParlocam(service === "parlocam");
                addZoom(service === "zoom");
              }}
            >
              <VornRadioButton.Radio value="none">
                {Localizer.get("event", "videoconference_type_none")}
              </VornRadioButton.Radio>
              {services.map((service) => (
                <VornRadioButton.Radio key={service} value={service}>
                  <VornIcon cls={styles.service}>
                    <SvgIcon glyph={service} width={16} height={16} />
                  </VornIcon>
                  {Localizer.get("event", `videoconference_type_${service}`)}
                </VornRadioButton.Radio>
              ))}
            </VornRadioButton>
          </div>
          {isParlocam && <ExternalMeeting />}
        </>
      )}
    </TouchEventFormField>
  );
}
