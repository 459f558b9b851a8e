/*
 * Shows the user's settings in a side panel and saves those that were changed. The values are
 * taken from the store once, on opening, and serve both to fill the form and to find what differs
 * when it is submitted. Both tabs belong to one form, so a single Save covers changes made on
 * either. When the request succeeds the panel closes.
 */
import { useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import {
  SidebarsContent,
  SidebarsForm,
  SidebarsHeader,
  SidebarsWrap,
} from "../../common/panel/layout.tsx";
import { SidebarsSlider } from "../../common/panel/SidebarsSlider.tsx";
import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";
import { Tabs } from "../../common/Tabs.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { now } from "../../core/dates/dates.ts";
import { change } from "../../core/forms/actions.ts";
import { Form, useForm } from "../../core/forms/Form.tsx";
import { settingsActions } from "../../core/settings/actions.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornButton } from "../../kit/wrappers/index.ts";
import { SettingsCommon } from "./SettingsCommon.tsx";
import { SettingsNotifications } from "./SettingsNotifications.tsx";
import {
  getChangedSettings,
  getConsequences,
  getSettingsFormValues,
  type SettingsFormValues,
} from "./settingsValues.ts";

const FORM = "settings";

const tabs = {
  common: { qa: "qa-Settings-TabCommon", text: "tab_common", Content: SettingsCommon },
  notifications: {
    qa: "qa-Settings-TabNotifications",
    text: "tab_notifications",
    Content: SettingsNotifications,
  },
} as const;
type Tab = keyof typeof tabs;
/**
 * The order in which the tabs are shown.
 */
const TABS: readonly Tab[] = ["common", "notifications"];

const sendGoal = (goal: string) => AnalyticsCounter.send(["Настройки", "Общие", goal]);

/** The settings of the user, on two tabs of one form. */
export function Settings({ close }: SidebarScreenProps) {
  const dispatch = useDispatch();
  const { getState } = useStore<CalendarState>();
  const [tab, setTab] = useState<Tab>("common");
  // Another device's changes may come while the panel is open: saved with it, they would go back.
  const [initialValues] = useState(() => getSettingsFormValues(getState().settings, now()));
  // The action carries the form's two callbacks, through which the outcome gets back to the form:
  // it shows progress until one is called, and success leads to `close`.
  const save = useRequest<Partial<SettingsFormValues>, void>((values, resolveForm, rejectForm) =>
    settingsActions.updateSettings({ values, options: { notify: true }, resolveForm, rejectForm }),
  );

  return (
    <SidebarsWrap className="qa-Settings">
      <SidebarsHeader
        onCloserClick={() => {
          // Counted here only, so closing after a successful save is not taken for a click on the
          // cross.
          sendGoal("клик на крестик");
          close();
        }}
      >
        <Tabs>
          {TABS.map((name) => (
            <Tabs.Item
              key={name}
              className={tabs[name].qa}
              isActive={name === tab}
              onClick={() => setTab(name)}
            >
              {Localizer.get("settings", tabs[name].text)}
            </Tabs.Item>
          ))}
        </Tabs>
      </SidebarsHeader>
      <SidebarsContent>
        <Form
          form={FORM}
          initialValues={initialValues}
          onSubmit={(values: SettingsFormValues) => save(getChangedSettings(values, initialValues))}
          onSubmitSuccess={close}
          onChange={(values, previous) => {
            // Some settings bring others with them. These are written into the same form, so the
            // user sees them before saving and they are compared with the initial values like any
            // other.
            for (const [name, value] of Object.entries(getConsequences(values, previous))) {
              dispatch(change(FORM, name, value));
            }
          }}
        >
          <SettingsForm tab={tab} />
        </Form>
      </SidebarsContent>
    </SidebarsWrap>
  );
}

/**
 * A component of its own because `useForm` has to be called inside the `Form` that `Settings`
 * draws.
 */
function SettingsForm({ tab }: { tab: Tab }) {
  const { handleSubmit, pristine, submitting } = useForm();
  // While only reading is possible, the button is disabled and submitting does nothing.
  // `preventDefault` is still needed, as the browser would otherwise send the form itself and
  // reload the page.
  const readOnly = useSelector(isReadOnly);
  // Only the chosen tab's fields are drawn. What was entered on the other is kept by the form
  // around them, and the `key` below makes each tab a new element for the slider.
  const { Content } = tabs[tab];
  return (
    <SidebarsForm
      handleSubmit={readOnly ? (event) => event.preventDefault() : handleSubmit}
      mainContent={
        <SidebarsSlider>
          <div key={tab}>
            <Content />
          </div>
        </SidebarsSlider>
      }
      footerContent={
        <VornButton
          theme="action"
          type="submit"
          cls="qa-Settings-Save"
          disabled={readOnly || pristine}
          progress={submitting}
          onClick={() => sendGoal("клик на сохранить")}
        >
          {Localizer.get("common", "save")}
        </VornButton>
      }
    />
  );
}

export default Settings;
