/*
 * Draws the panel for editing a calendar: tabs in the header, the form with the active tab, and a
 * footer that saves, deletes or unsubscribes. The active tab is held by EditLayerView, because
 * both the header and a failed submit change it. Values live in the form, which starts from
 * toLayerValues and outlasts the switching of tabs, while the fields themselves are mounted with
 * their tab. Submitted values therefore pass through lacksSettings before they reach the parent's
 * onSubmit or onLeave.
 */
import { type ReactNode, useState } from "react";
import { useSelector } from "react-redux";
import {
  SidebarsContent,
  SidebarsForm,
  SidebarsHeader,
  SidebarsWrap,
} from "../../common/panel/layout.tsx";
import { SidebarsSlider } from "../../common/panel/SidebarsSlider.tsx";
import { Tabs } from "../../common/Tabs.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import type { LayerId } from "../../core/events/EventData.ts";
import { Form, useForm } from "../../core/forms/Form.tsx";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { EDIT_LAYER_TABS } from "../../core/sidebar/sidebars.ts";
import { getCorporateLayers } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Spinner, VornButton } from "../../kit/wrappers/index.ts";
import { EditLayerAccess } from "./EditLayerAccess.tsx";
import { EditLayerDelete, EditLayerUnsubscribe } from "./EditLayerDelete.tsx";
import { EditLayerExport } from "./EditLayerExport.tsx";
import { EditLayerSettings } from "./EditLayerSettings.tsx";
import styles from "./EditLayerView.module.css";
import { isSameLayer, LAYER_FORM, type LayerValues, toLayerValues } from "./layerValues.ts";
import { validateEventDuration, validateLayerFeedUrl, validateLayerName } from "./validators.ts";

/**
 * The union of the values in EDIT_LAYER_TABS, so a tab added there is accepted here without
 * further changes.
 */
type Tab = (typeof EDIT_LAYER_TABS)[keyof typeof EDIT_LAYER_TABS];

const { SETTINGS, ACCESS, EXPORT } = EDIT_LAYER_TABS;
/**
 * The order here is the order on screen. The type of text ties the key to the tab values, so a key
 * that matches no tab does not compile.
 */
const TABS: readonly { tab: Tab; className: string; text: `tab_${Tab}` }[] = [
  { tab: SETTINGS, className: "qa-EditLayer-TabSettings", text: "tab_settings" },
  { tab: ACCESS, className: "qa-EditLayer-TabAccess", text: "tab_access" },
  { tab: EXPORT, className: "qa-EditLayer-TabExport", text: "tab_export" },
];

/**
 * The first two levels are the same for every goal counted in this panel.
 */
const count = (goal: string) => AnalyticsCounter.send(["Настройки", "Календари", goal]);

/** Whoever may edit a calendar is not its owner yet. */
const canShare = (layer: LayerRecord) => layer.isOwner && layer.type === "user";

/** Fields check themselves only while their tab is shown. */
const lacksSettings = (layer: LayerRecord, values: LayerValues): boolean => {
  // Each check applies under the condition that makes its field matter: the name with full rights,
  // the address for layers that are not the user type, the duration in the corporate environment.
  // A validator's truthy answer is its complaint, so one complaint makes the result true. An empty
  // duration is skipped and counts as filled in correctly.
  const { name, url, defaultEventsDurationMinutes: minutes } = values;
  return Boolean(
    (layer.hasFullRights() && validateLayerName(name)) ||
      (layer.type !== "user" && validateLayerFeedUrl(url)) ||
      (Environment.isCorp && minutes && validateEventDuration(minutes)),
  );
};

interface FooterProps {
  isDeleting: boolean;
  readOnly: boolean;
  /** The events go to the recipient, or with the calendar. */
  onDelete: (recipientLayerId?: LayerId) => void;
}

/**
 * The states are separate flags and not one value: the spinner follows isLoading, the message
 * follows isNotFound, and the tabs and form follow layer. The parent has to keep them from
 * contradicting each other.
 */
interface EditLayerViewProps extends FooterProps {
  layer: LayerRecord | null;
  isLoading: boolean;
  isNotFound: boolean;
  close: () => void;
  onSubmit: (values: LayerValues) => Promise<void>;
  onSubmitSuccess: () => void;
  /** For what was submitted and still waits for an answer when the panel goes. */
  onLeave: (values: LayerValues) => void;
  children: ReactNode;
}

export function EditLayerView(props: EditLayerViewProps) {
  const { layer, close, onSubmit, onSubmitSuccess, onLeave, isDeleting, readOnly, onDelete } =
    props;
  // Settings is the one tab to start with that suits every layer, since access is filtered out for
  // those that cannot be shared.
  const [active, setActive] = useState<Tab>(SETTINGS);

  return (
    <SidebarsWrap className="qa-EditLayer">
      <SidebarsHeader
        onCloserClick={() => {
          // The cross is counted here because close itself carries no such record for this panel's
          // button.
          count("клик на крестик");
          close();
        }}
      >
        {layer && (
          <Tabs>
            {TABS.filter(({ tab }) => tab !== ACCESS || canShare(layer)).map(
              ({ tab, className, text }) => (
                <Tabs.Item
                  key={tab}
                  className={className}
                  isActive={tab === active}
                  onClick={() => setActive(tab)}
                >
                  {Localizer.get("layer", text)}
                </Tabs.Item>
              ),
            )}
          </Tabs>
        )}
      </SidebarsHeader>
      <SidebarsContent>
        {props.isLoading && (
          <div className={styles.loading}>
            <Spinner size="m" />
          </div>
        )}
        {props.isNotFound && (
          <div className={styles.notFound}>
            <h2 className={styles.title}>{Localizer.get("layer", "notFoundTitle")}</h2>
            <p className={styles.text}>{Localizer.get("layer", "notFoundText")}</p>
          </div>
        )}
        {layer && (
          <Form
            form={LAYER_FORM}
            initialValues={toLayerValues(layer)}
            onSubmit={(values: LayerValues) => {
              // With another tab open, the settings fields are not there to object, so bad values
              // could get this far. Switching the tab brings the fields back to where the user can
              // correct them, and the rejected promise tells the form that nothing was submitted.
              // The same check guards onLeave, which simply drops such values.
              if (lacksSettings(layer, values)) {
                setActive(SETTINGS);
                return Promise.reject();
              }
              return onSubmit(values);
            }}
            onSubmitSuccess={onSubmitSuccess}
            onLeave={(values) => !lacksSettings(layer, values) && onLeave(values)}
          >
            <LayerForm
              layer={layer}
              active={active}
              isDeleting={isDeleting}
              readOnly={readOnly}
              onDelete={onDelete}
            />
          </Form>
        )}
      </SidebarsContent>
      {props.children}
    </SidebarsWrap>
  );
}

interface LayerFormProps extends FooterProps {
  layer: LayerRecord;
  active: Tab;
}

function LayerForm({ layer, active, isDeleting, readOnly, onDelete }: LayerFormProps) {
  // useForm takes the state of the surrounding form, which is why this is a component inside Form
  // and not a part of EditLayerView.
  const { handleSubmit, submitting, pristine, valid } = useForm();
  // The selector returns a boolean, so the component is not drawn again when the list changes but
  // the answer does not.
  const isCorporate = useSelector((state: CalendarState) =>
    getCorporateLayers(state).some((id) => isSameLayer(layer.id, id)),
  );
  // Both footer actions take the same three props. At most one is shown: deletion if canDelete
  // allows it, otherwise unsubscribing unless the calendar is corporate, and neither in read-only
  // mode.
  const deletion = { onDelete, isDeleting, submitting };

  // One tab is mounted at a time, and the key makes React replace the whole block on a switch
  // instead of reusing it. Access asks canShare again, because the layer may change while that tab
  // is active. Save waits for a change and for valid mounted fields, and is also off during a
  // deletion.
  return (
    <SidebarsForm
      handleSubmit={handleSubmit}
      mainContent={
        <SidebarsSlider>
          <div key={active}>
            {active === SETTINGS && (
              <EditLayerSettings layer={layer} isCorporate={isCorporate} readOnly={readOnly} />
            )}
            {active === ACCESS && canShare(layer) && <EditLayerAccess layer={layer} />}
            {active === EXPORT && <EditLayerExport layer={layer} />}
          </div>
        </SidebarsSlider>
      }
      footerContent={
        <>
          {!readOnly && layer.canDelete() && <EditLayerDelete layer={layer} {...deletion} />}
          {!readOnly && !layer.canDelete() && !isCorporate && (
            <EditLayerUnsubscribe {...deletion} />
          )}
          <VornButton
            theme="action"
            type="submit"
            cls="qa-EditLayer-Save"
            text={Localizer.get("common", "save")}
            disabled={readOnly || pristine || !valid || isDeleting}
            progress={submitting}
            onClick={() => count("клик на сохранить")}
          />
        </>
      }
    />
  );
}
