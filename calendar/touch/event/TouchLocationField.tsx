/*
 * Shows the place of the event and, where it may be changed, opens a screen with a text input and
 * suggestions. What is typed goes into the form at once, and each change asks the server for
 * places that match. The text and the uri of the place are two values that have to change
 * together, or the map link would lead to another place than the text names. In reading, Place
 * turns both into a link, or shows the text when there is no url.
 */
import { useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { FormattedDescription } from "../../common/description/FormattedDescription.tsx";
import { getOrganizationMapUrl } from "../../common/people/urls.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { getFormInitialValuesSelector } from "../../core/eventForm/selectors.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { loadLocationSuggestions, type SuggestedLocation } from "../../core/suggest/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { useFieldValue } from "../../event/fields/useFieldValue.ts";
import { TouchEventFormField } from "../../event/rows/TouchEventFormField.tsx";
import { leaveThroughHost } from "../leaveThroughHost.ts";
import { ChoiceRow } from "./ChoiceRow.tsx";
import { useInputLayer } from "./modalStack.ts";
import { PickerScreen } from "./PickerScreen.tsx";
import { RowButton } from "./RowButton.tsx";
import styles from "./TouchLocationField.module.css";
import { TouchSuggest } from "./TouchSuggest.tsx";
import { useTouchForm } from "./touchForm.ts";
import { type PickerState, usePicker } from "./usePicker.ts";

const MapIcon = () => (
  <SvgIcon className={styles.icon} glyph={SvgIcon.GLYPHS.zqMaps} width={16} height={24} />
);

/** Where the event takes place. Rooms take the place of a location that isn't written yet. */
export function TouchLocationField() {
  const field = useTouchForm();
  const { form, rights, isEditing, sendMetric } = field;
  const [location = ""] = useFieldValue(field, "location");
  const [rooms = []] = useFieldValue(field, "resources");
  // Nothing here updates locationHtml when the text is changed, so a location that differs from
  // the initial one is shown as it is typed, and not through the html.
  const initial = useSelector(getFormInitialValuesSelector(form))?.location;
  const picker = usePicker();
  // One booked room is enough to end the editing. A location already written is then still shown
  // as text, and an empty one hides the row.
  const isEditable = isEditing && rights.canEdit && rooms.length === 0;
  if (!isEditable && !location) {
    return null;
  }
  const title = Localizer.get("event", "fieldTitle_location");
  return (
    <TouchEventFormField title={title} editingTheme={isEditing}>
      {isEditable ? (
        <>
          <ChoiceRow
            className="qa-TouchEventLocationField"
            onClick={() => {
              sendMetric(["Выбиралка места", "Открытие выбиралки"]);
              picker.open();
            }}
          >
            <MapIcon />
            {location || Localizer.get("event", "pointLocation")}
          </ChoiceRow>
          <LocationPicker title={title} picker={picker} />
        </>
      ) : (
        <Place location={location} isTyped={location !== initial} />
      )}
    </TouchEventFormField>
  );
}

function Place({ location, isTyped }: { location: string; isTyped: boolean }) {
  const field = useTouchForm();
  const [html = ""] = useFieldValue(field, "locationHtml");
  const [data] = useFieldValue(field, "eventData");
  // The uri may be missing at each step of this path. Without a url the same row is drawn as plain
  // text and not as a link.
  const url = getOrganizationMapUrl(data?.location?.uri);
  return url ? (
    // The server's words may hold links of their own: here they are plain.
    <a
      className={styles.place}
      href={url}
      target="_blank"
      rel="noopener noreferrer"
      onClick={(event) => leaveThroughHost(event, url)}
    >
      <MapIcon />
      {location}
    </a>
  ) : (
    <div className={styles.place}>
      <MapIcon />
      {isTyped ? location : <FormattedDescription html={html} />}
    </div>
  );
}

function LocationPicker({ title, picker }: { title: string; picker: PickerState }) {
  const field = useTouchForm();
  const dispatch = useDispatch();
  const inputs = useInputLayer(picker.isOpen);
  const [location = "", write] = useFieldValue(field, "location");
  const [places, setPlaces] = useState<readonly SuggestedLocation[]>([]);
  const loadPlaces = useRequest(loadLocationSuggestions);
  // A ref and not state: answers that come later have to see the present number, not the one of
  // their own render, and a new number needs no redraw.
  const newest = useRef(0);

  // Answers may come out of order. If "Ro" is request 1 and "Rom" request 2, the answer to 1 is
  // dropped when it arrives last, as 1 is no longer the newest number.
  const ask = (part: string) => {
    newest.current += 1;
    const number = newest.current;
    const show = (found: readonly SuggestedLocation[]) => {
      if (number === newest.current) {
        setPlaces(found);
      }
    };
    // A failed request is passed over in silence, and the places found before stay on the screen.
    loadPlaces({ part }).then(show, () => {});
  };
  const setUri = (uri?: string) =>
    dispatch(eventFormActions.setLocationUri({ form: field.form })({ uri }));
  // Unchanged text is neither written nor robbed of its link, but its suggestions are asked for
  // again.
  const change = (text: string) => {
    if (text !== location) {
      write(text);
      // The link was that of the text before.
      setUri();
    }
    ask(text);
  };
  const choose = ({ value, uri }: SuggestedLocation) => {
    // No request is made with this number. It only makes the answers still on their way out of
    // date, as they would otherwise fill the list again after it is emptied below.
    newest.current += 1;
    // Text confirmed with the enter key has no uri, so this also removes the link of a place
    // chosen earlier.
    setUri(uri);
    write(value);
    setPlaces([]);
    picker.close();
    field.sendMetric(["Выбиралка места", "Выбор места из саджеста"]);
  };

  // Going back only closes the screen: the typed text is already in the form and stays there. The
  // focus handler asks with the present text, so suggestions can come before anything is typed.
  return (
    <PickerScreen
      className="qa-TouchLocationPicker"
      visible={picker.isOpen}
      title={title}
      onBack={picker.close}
    >
      <TouchSuggest
        inputs={inputs}
        value={location}
        placeholder={Localizer.get("event", "locationInputPlaceholder")}
        canClear={location !== ""}
        onClear={() => change("")}
        onChange={change}
        onFocus={() => ask(location)}
        onEnter={(value) => {
          choose({ value });
          return true;
        }}
      />
      {places.map((place) => (
        <RowButton
          key={`${place.value} ${place.description}`}
          className={styles.suggestion}
          onClick={() => choose(place)}
        >
          {place.value}
          {place.description && (
            <span className={styles.description}>
              <SvgIcon glyph={SvgIcon.GLYPHS.zqMaps} width={8} height={12} /> {place.description}
            </span>
          )}
        </RowButton>
      ))}
    </PickerScreen>
  );
}
