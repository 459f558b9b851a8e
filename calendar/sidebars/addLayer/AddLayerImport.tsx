/*
 * Collects a file or an address and a target calendar, and sends them as one import request. The
 * form starts from getImportValues; on submit the values are described for the counter, reduced by
 * toLayerImport and handed to useLayerRequest, whose promise decides between onSubmitSuccess and
 * onSubmitFail. The Form itself is rendered whether or not the tab is shown, and only the fields
 * inside the slider come and go.
 */
import { useSelector, useStore } from "react-redux";
import { SidebarsFormField } from "../../common/panel/layout.tsx";
import { SidebarsSlider } from "../../common/panel/SidebarsSlider.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { useField } from "../../core/forms/Field.tsx";
import { Form } from "../../core/forms/Form.tsx";
import { getInitialValues } from "../../core/forms/selectors.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { getAddableLayers } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornRadioButton, VornSelect } from "../../kit/wrappers/index.ts";
import { ColorPicker } from "../layer/ColorPicker.tsx";
import {
  FieldError,
  LayerEventsVisibility,
  LayerName,
  LayerNotifications,
  LayerUrl,
} from "../layer/fields.tsx";
import { validateLayerFeedUrl, validateLayerFile } from "../layer/validators.ts";
import type { AddLayerTabProps } from "./AddLayerNew.tsx";
import { Attach } from "./Attach.tsx";
import {
  describeImport,
  getImportValues,
  type ImportValues,
  NEW_LAYER,
  toLayerImport,
} from "./importValues.ts";
import { NewLayerForm } from "./NewLayerForm.tsx";
import styles from "./tabs.module.css";
import { useLayerRequest } from "./useLayerRequest.ts";

/**
 * The same name registers the form and finds its initial values in the store, so both uses must
 * stay equal.
 */
const FORM = "importLayer";

/**
 * Submits and failures share one branch of the counter and differ only in their notes.
 */
const count = (notes: string[]) =>
  AnalyticsCounter.send(["Левая колонка", "Создание календаря", { Импорт: notes }]);

export function AddLayerImport({ isShown, onSubmitSuccess }: AddLayerTabProps) {
  const store = useStore<CalendarState>();
  // With no calendar to add to, firstLayer is undefined and the form starts with a new calendar as
  // its target.
  const [firstLayer] = useSelector(getAddableLayers);
  const importLayer = useLayerRequest(layersActions.importLayer);
  return (
    <Form
      form={FORM}
      initialValues={getImportValues(firstLayer?.id)}
      onSubmit={(values: ImportValues) => {
        // Read from the store at the moment of submit, without a subscription. If there are no
        // initial values, the values are compared with themselves, and no field is noted as
        // changed.
        const initial = getInitialValues<ImportValues>(store.getState(), FORM) ?? values;
        // Counted before the request goes out, so an import that is refused or fails is counted
        // here too, and then once more by onSubmitFail.
        count(describeImport(values, initial));
        return importLayer(toLayerImport(values));
      }}
      onSubmitSuccess={onSubmitSuccess}
      onSubmitFail={() => count(["Показ ошибки"])}
    >
      <SidebarsSlider className={styles.fill}>
        {isShown && (
          <div key="import" className={styles.fill}>
            <NewLayerForm
              buttonClass="qa-AddLayerImport-Import"
              buttonText={Localizer.get("layer", "button_import")}
            >
              <ImportFields />
            </NewLayerForm>
          </div>
        )}
      </SidebarsSlider>
    </Form>
  );
}

/**
 * The source decides between the address and the file field, and the target decides whether name,
 * colour, reminders and visibility are asked for. Fields that are hidden may still hold values;
 * toLayerImport leaves those out.
 */
function ImportFields() {
  const { input: source } = useField<ImportValues["importFrom"]>("importFrom");
  const { input: reference } = useField<ImportValues["reference"]>("reference");
  // Also checks the answer of the select below: an id that is not in this list, NEW_LAYER
  // included, is stored as NEW_LAYER.
  const layers = useSelector(getAddableLayers);
  return (
    <>
      <SidebarsFormField className="qa-LayerImportFrom">
        <VornRadioButton
          value={source.value}
          onChange={(value) => source.onChange(value === "url" ? "url" : "file")}
        >
          {(["file", "url"] as const).map((value) => (
            <VornRadioButton.Radio key={value} value={value}>
              {Localizer.get("layer", `importFrom_${value}`)}
            </VornRadioButton.Radio>
          ))}
        </VornRadioButton>
      </SidebarsFormField>
      {source.value === "url" ? (
        <LayerUrl autoFocus validate={validateLayerFeedUrl} />
      ) : (
        <LayerIcs />
      )}
      <SidebarsFormField
        className="qa-LayerReference"
        title={Localizer.get("layer", "title_reference")}
      >
        <VornSelect
          width="max"
          val={reference.value}
          onChange={(value) =>
            reference.onChange(layers.find(({ id }) => id === value)?.id ?? NEW_LAYER)
          }
        >
          <VornSelect.Item val={NEW_LAYER} cls="qa-LayerReference-Item">
            {Localizer.get("layer", "importReferences_newLayer")}
          </VornSelect.Item>
          <VornSelect.Group>
            {layers.map(({ id, name }) => (
              <VornSelect.Item key={id} val={id} cls="qa-LayerReference-Item">
                {name}
              </VornSelect.Item>
            ))}
          </VornSelect.Group>
        </VornSelect>
      </SidebarsFormField>
      {reference.value === NEW_LAYER && (
        <>
          <LayerName autoFocus />
          <ColorPicker />
          <LayerNotifications />
          <LayerEventsVisibility />
        </>
      )}
    </>
  );
}

/**
 * Binds the file chooser to the form. Focus and blur are passed on along with the files, so the
 * field learns of a visit even when no file was chosen.
 */
function LayerIcs() {
  // What is left after input goes to FieldError as it is.
  const { input, ...state } = useField<ImportValues["ics"]>("ics", validateLayerFile);
  return (
    <SidebarsFormField
      className="qa-LayerIcs"
      tip={Localizer.get("layer", "description_importFromFile")}
    >
      <Attach
        files={input.value}
        onChange={input.onChange}
        onFocus={input.onFocus}
        onBlur={input.onBlur}
      >
        {Localizer.get("layer", "button_file")}
      </Attach>
      <FieldError {...state} />
    </SidebarsFormField>
  );
}
