/*
 * Collects the settings of a new calendar and sends them with createLayer. Whether a default
 * calendar exists shapes both the initial values and the checkbox for it. On submit toNewLayer
 * fills in a missing name, useLayerRequest waits for the answer, and success calls
 * onSubmitSuccess. The Form stays rendered while the tab is hidden, so only its fields leave the
 * page.
 */
import { useSelector } from "react-redux";
import { SidebarsSlider } from "../../common/panel/SidebarsSlider.tsx";
import { Form } from "../../core/forms/Form.tsx";
import { layersActions } from "../../core/layers/actions.ts";
import { getDefaultLayer } from "../../core/layers/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { ColorPicker } from "../layer/ColorPicker.tsx";
import {
  LayerDefaultEventDuration,
  LayerEventsVisibility,
  LayerExtraParams,
  LayerName,
  LayerNotifications,
} from "../layer/fields.tsx";
import { validateEventDuration } from "../layer/validators.ts";
import { NewLayerForm } from "./NewLayerForm.tsx";
import { getNewLayerValues, type NewLayerValues, toNewLayer } from "./newLayerValues.ts";
import styles from "./tabs.module.css";
import { useLayerRequest } from "./useLayerRequest.ts";

/**
 * Shared by both tabs. isShown governs the fields alone: a tab that is rendered conditionally by
 * its parent instead would lose its Form, and with it the submit under way.
 */
export interface AddLayerTabProps {
  isShown: boolean;
  onSubmitSuccess: () => void;
}

export function AddLayerNew({ isShown, onSubmitSuccess }: AddLayerTabProps) {
  // Reduced to a boolean inside the selector, so other changes to the default calendar cause no
  // new render. When it is false, isDefault starts as true and its checkbox is disabled.
  const hasDefaultLayer = useSelector((state: CalendarState) => Boolean(getDefaultLayer(state)));
  const create = useLayerRequest(layersActions.createLayer);
  return (
    <Form
      form="createLayer"
      initialValues={getNewLayerValues(hasDefaultLayer)}
      onSubmit={(values: NewLayerValues) => create(toNewLayer(values))}
      onSubmitSuccess={onSubmitSuccess}
    >
      <SidebarsSlider className={styles.fill}>
        {isShown && (
          <div key="new" className={styles.fill}>
            <NewLayerForm
              buttonClass="qa-AddLayerNew-Create"
              buttonText={Localizer.get("layer", "button_create")}
            >
              <LayerName autoFocus />
              <ColorPicker />
              <LayerNotifications />
              {Environment.isCorp && <LayerDefaultEventDuration validate={validateEventDuration} />}
              <LayerEventsVisibility />
              <LayerExtraParams
                showIsDefault
                disableIsDefault={!hasDefaultLayer}
                showAffectAvailability
              />
            </NewLayerForm>
          </div>
        )}
      </SidebarsSlider>
    </Form>
  );
}
