/*
 * Builds its controls from the values the open page declares: booleans become switches, strings
 * and numbers become text fields, and other values, such as the compose page's colour functions,
 * get no control. It stores nothing itself. Each change passes a whole new settings object to
 * `onChange`, and the parent's device key contains those settings, so the page starts afresh.
 */
import { hostedPages, type PageFolder } from "../templates/hostedPages.ts";
import type { PageSettings } from "./Host.tsx";
import "./Settings.css";

/**
 * Only the first three have texts of their own in the templates. With "uk" the thread page still
 * gets `locale` "uk", but its native texts are English.
 */
const LANGUAGES = ["en", "ru", "tr", "uk", "az", "be", "hy", "ka", "kk", "ro", "tt", "uz"];

interface Props {
  page: PageFolder;
  settings: PageSettings;
  onChange(settings: PageSettings): void;
}

/** A field for each template value; a change loads the page anew. */
export function Settings({ page, settings, onChange }: Props) {
  const { device, language, isScreenReaderOn } = settings;
  // Defaults are worked out on each render because they depend on device and language. `??` lets a
  // stored false, 0 or empty string win over the default. The lower-case comparison catches both
  // `locale` and `LOCALE`.
  const values = Object.entries(hostedPages[page].values(device, language))
    // The language has a field of its own.
    .filter(([name]) => name.toLowerCase() !== "locale")
    .map(([name, usual]) => ({ name, value: settings.values[name] ?? usual }));
  // Changes are stored by name alone, so a `dark-theme` set on one page also holds on the others
  // that have it. Text fields call this on blur and only if the text differs, so passing through a
  // field doesn't reload the page. A number stays a number: 500 retyped as 800 is stored as 800,
  // not "800".
  const setValue = (name: string, value: unknown) =>
    onChange({ ...settings, values: { ...settings.values, [name]: value } });

  return (
    <div className="host-settings">
      <div className="host-choices">
        {(["phone", "tablet"] as const).map((kind) => (
          <label key={kind}>
            <input
              type="radio"
              name="device"
              checked={device === kind}
              onChange={() => onChange({ ...settings, device: kind })}
            />
            {kind}
          </label>
        ))}
        <select
          aria-label="Language"
          value={language}
          onChange={(event) => onChange({ ...settings, language: event.currentTarget.value })}
        >
          {LANGUAGES.map((each) => (
            <option key={each}>{each}</option>
          ))}
        </select>
      </div>
      <div className="host-switches">
        <Switch
          name="screen reader"
          isOn={isScreenReaderOn}
          onChange={(isOn) => onChange({ ...settings, isScreenReaderOn: isOn })}
        />
        {values.map(
          ({ name, value }) =>
            typeof value === "boolean" && (
              <Switch
                key={name}
                name={name}
                isOn={value}
                onChange={(isOn) => setValue(name, isOn)}
              />
            ),
        )}
      </div>
      <details>
        <summary>Texts and numbers</summary>
        {values.map(
          ({ name, value }) =>
            (typeof value === "string" || typeof value === "number") && (
              <label key={name} className="host-field">
                {name}
                <input
                  defaultValue={value}
                  onBlur={({ currentTarget: { value: typed } }) =>
                    typed !== String(value) &&
                    setValue(name, typeof value === "number" ? Number(typed) : typed)
                  }
                />
              </label>
            ),
        )}
      </details>
    </div>
  );
}

interface SwitchProps {
  name: string;
  isOn: boolean;
  onChange(isOn: boolean): void;
}

/**
 * The box shows `isOn`, not a state of its own, so it flips only once the parent has taken the
 * change and rendered again.
 */
function Switch({ name, isOn, onChange }: SwitchProps) {
  return (
    <label className="host-switch">
      <input
        type="checkbox"
        checked={isOn}
        onChange={({ currentTarget }) => onChange(currentTarget.checked)}
      />
      {name}
    </label>
  );
}
