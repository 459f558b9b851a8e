/*
 * Holds the fields of the calendar form, each bound by its name to a value in the form around it
 * through useField. The components keep no values themselves: they draw what the form holds and
 * pass changes back. Validators come from the caller, so a form can use a field with its own rules
 * or with none. Where the form and the control speak differently, as with visibility or duration,
 * the field translates in both directions.
 */
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import {
  SidebarsFormCheckbox,
  SidebarsFormField,
  SidebarsFormSection,
} from "../../common/panel/layout.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { type FieldState, useField, type Validate } from "../../core/forms/Field.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { AccessSwitcher } from "../../event/controls/AccessSwitcher.tsx";
import { NotificationsField } from "../../event/notifications/NotificationsField.tsx";
import { VornButton, VornIcon, VornSelect, VornTextinput } from "../../kit/wrappers/index.ts";
import styles from "./fields.module.css";

/** Says what is wrong once the field was left, not while it is being filled. */
export const FieldError = ({
  error,
  touched,
  active,
}: Pick<FieldState<never>, "error" | "touched" | "active">) =>
  error && touched && !active ? (
    <div role="alert" className={styles.error}>
      {error}
    </div>
  ) : null;

/**
 * Without a validator the field accepts anything, which EditLayerSettings uses for a name that may
 * not be changed.
 */
interface TextFieldProps {
  validate?: Validate<unknown> | undefined;
  autoFocus?: boolean;
}

/**
 * Limits what can be typed in the input. A longer name that is already in the form is still shown
 * whole.
 */
const NAME_LENGTH = 50;

export function LayerName({
  validate,
  autoFocus,
  disabled,
}: TextFieldProps & { disabled?: boolean }) {
  // The rest holds error, touched and active, which go to FieldError below. A null name is drawn
  // as an empty text, and the form keeps null until something is typed.
  const { input, ...state } = useField<string | null>("name", validate);
  return (
    <SidebarsFormField title={Localizer.get("layer", "title_name")}>
      <VornTextinput
        cls="qa-LayerName"
        text={input.value ?? ""}
        disabled={disabled}
        autoFocus={autoFocus}
        controlAttrs={{ maxLength: NAME_LENGTH }}
        onChange={input.onChange}
        onFocus={input.onFocus}
        onBlur={input.onBlur}
      />
      <FieldError {...state} />
    </SidebarsFormField>
  );
}

/**
 * Without the handler there is no button, which suits a form whose feed has not been created yet.
 */
interface LayerUrlProps extends TextFieldProps {
  /** Gives the field a button that loads what is new there. */
  onUpdaterClick?: (() => void) | undefined;
}

/**
 * The type "url" serves the keyboard and the browser; the message under the field comes from
 * validate. Focus and blur have to be passed on, since FieldError waits for the field to be left.
 */
export function LayerUrl({ validate, autoFocus, onUpdaterClick }: LayerUrlProps) {
  const { input, ...state } = useField<string | undefined>("url", validate);
  return (
    <SidebarsFormField className="qa-LayerUrl" title={Localizer.get("layer", "title_importUrl")}>
      <VornTextinput
        type="url"
        placeholder="https://"
        text={input.value ?? ""}
        autoFocus={autoFocus}
        onChange={input.onChange}
        onFocus={input.onFocus}
        onBlur={input.onBlur}
        iconRight={
          onUpdaterClick && (
            <VornButton
              theme="clear"
              title={Localizer.get("layer", "downloadUpdates")}
              onClick={onUpdaterClick}
            >
              <VornIcon>
                <SvgIcon glyph={SvgIcon.GLYPHS.swap} width={16} height={16} />
              </VornIcon>
            </VornButton>
          )
        }
      />
      <FieldError {...state} />
    </SidebarsFormField>
  );
}

/** What new events of the calendar get. */
export const LayerNotifications = () => (
  <SidebarsFormSection title={Localizer.get("layer", "title_notifications")}>
    <div className={styles.notifications}>
      <NotificationsField />
    </div>
  </SidebarsFormSection>
);

/** The form holds what is closed, the switch shows what is open. */
export function LayerEventsVisibility() {
  // The value is negated on the way in and on the way out. With false in the form the switch shows
  // open; turning it to restricted reports isOpen as false, and the form gets true. Dropping one
  // of the two negations would save the opposite of what is shown.
  const { input } = useField<boolean>("isEventsClosedByDefault");
  return (
    <SidebarsFormField title={Localizer.get("layer", "title_eventsVisibility")}>
      <AccessSwitcher
        input={{ value: !input.value, onChange: (isOpen) => input.onChange(!isOpen) }}
        unrestrictedText={Localizer.get("event", "visibleToAll")}
        restrictedText={Localizer.get("event", "visibleToParticipants")}
        onChange={(isOpen) => {
          // This second handler only counts the choice; the form is changed by the one inside
          // input. Here isOpen is the switch's own value, so it is not negated.
          const goal = isOpen ? "Открытые события" : "Закрытые события";
          AnalyticsCounter.send(["Настройки", "Календари", goal]);
        }}
      />
    </SidebarsFormField>
  );
}

/**
 * Strings and not numbers, because the form value is a string and includes compares strictly: 30
 * would not match "30".
 */
const DURATIONS = ["15", "30", "60"];
/**
 * Exists in the select alone. It is turned into an empty string before it reaches the form, so it
 * is never saved as a duration.
 */
const ANY_DURATION = "any";
/**
 * Two digits allow up to 99 minutes to be typed.
 */
const DURATION_LENGTH = 2;

export function LayerDefaultEventDuration({ validate }: Pick<TextFieldProps, "validate">) {
  const { input, ...state } = useField<string>("defaultEventsDurationMinutes", validate);
  // Whether the free input is shown follows from the value, with no flag to keep in step. "30"
  // selects its own item and hides the input; "45" selects "any" and shows 45 next to it; choosing
  // "any" stores "", which is not offered either, so an empty input appears. Typing "15" by hand
  // therefore turns into the offered item.
  const isOffered = DURATIONS.includes(input.value);
  // The pins join the select and the input into one control while both are there, and round off
  // the select when it stands alone.
  return (
    <SidebarsFormSection title={Localizer.get("event", "defaultEventDuration")}>
      <div className={`qa-LayerDefaultEventDuration ${styles.duration}`}>
        <VornSelect
          val={isOffered ? input.value : ANY_DURATION}
          button={{ pin: isOffered ? "round-round" : "round-brick" }}
          onChange={(value) => input.onChange(value === ANY_DURATION ? "" : String(value))}
        >
          {DURATIONS.map((minutes) => (
            <VornSelect.Item key={minutes} val={minutes}>
              {minutes}
            </VornSelect.Item>
          ))}
          <VornSelect.Item val={ANY_DURATION}>{Localizer.get("event", "any")}</VornSelect.Item>
        </VornSelect>
        {!isOffered && (
          <VornTextinput
            cls={styles.minutes}
            pin="clear-round"
            text={input.value}
            controlAttrs={{ maxLength: DURATION_LENGTH, inputMode: "numeric" }}
            onChange={input.onChange}
            onFocus={input.onFocus}
            onBlur={input.onBlur}
          />
        )}
        <span className={styles.unit}>{Localizer.get("event", "min")}.</span>
      </div>
      <FieldError {...state} />
    </SidebarsFormSection>
  );
}

/**
 * The names are limited to the form's on-off values, so a switch cannot be bound to a text field
 * by mistake.
 */
interface SwitchProps {
  name: "isDefault" | "affectAvailability" | "notifyAboutEventChanges";
  text: string;
  disabled?: boolean | undefined;
}

/**
 * The name selects the form value and is not passed on; the text and the disabled state go to the
 * checkbox as they are.
 */
export function LayerSwitch({ name, ...props }: SwitchProps) {
  const { input } = useField<boolean>(name);
  return <CheckboxField {...props} input={input} />;
}

/**
 * Every switch is opt-in: a flag left out hides it, and disableIsDefault has no effect without
 * showIsDefault.
 */
interface LayerExtraParamsProps {
  showIsDefault?: boolean;
  disableIsDefault?: boolean;
  showAffectAvailability?: boolean;
  showNotifyAboutEventChanges?: boolean;
}

/**
 * EditLayerSettings disables the default switch for a calendar that is the default already, so it
 * can be turned on there but not off. The notification switch uses the same form value as the one
 * in LayerParticipants; there it is offered to the owner, here to those who are not.
 */
export const LayerExtraParams = (props: LayerExtraParamsProps) => (
  <SidebarsFormSection title={Localizer.get("layer", "title_extra")}>
    {props.showIsDefault && (
      <SidebarsFormCheckbox className="qa-LayerExtraParams-IsDefault">
        <LayerSwitch
          name="isDefault"
          text={Localizer.get("layer", "defaultLayer")}
          disabled={props.disableIsDefault}
        />
      </SidebarsFormCheckbox>
    )}
    {props.showAffectAvailability && (
      <SidebarsFormCheckbox>
        <LayerSwitch
          name="affectAvailability"
          text={Localizer.get("layer", "affectAvailability")}
        />
      </SidebarsFormCheckbox>
    )}
    {props.showNotifyAboutEventChanges && (
      <SidebarsFormCheckbox>
        <LayerSwitch
          name="notifyAboutEventChanges"
          text={Localizer.get("layer", "notifyAboutEventChanges")}
        />
      </SidebarsFormCheckbox>
    )}
  </SidebarsFormSection>
);
