/*
 * Draws the location of an event: an input with suggested places, or for readers a map link or
 * formatted text. The text and the uri of a place are stored apart. Choosing a suggestion sets the
 * uri and typing empties it, and the link is made from the uri alone. So where a choice also
 * writes its text, the uri must be set afterwards, or it would be wiped.
 */
import { useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { FormattedDescription } from "../../common/description/FormattedDescription.tsx";
import { getOrganizationMapUrl } from "../../common/people/urls.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { loadLocationSuggestions } from "../../core/suggest/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { Link } from "../../kit/wrappers/index.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { useFieldValue } from "../fields/useFieldValue.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { Suggest } from "../suggest/Suggest.tsx";
import { useSuggestions } from "../suggest/useSuggestions.ts";
import { LinkedTextInput } from "./LinkedTextInput.tsx";
import { LocationSuggestItem } from "./LocationSuggestItem.tsx";

export function EventLocationField({ readOnly, ...field }: FieldProps) {
  const dispatch = useDispatch();
  const [location = "", write] = useFieldValue(field, "location");
  const [html = ""] = useFieldValue(field, "locationHtml");
  // The uri isn't a field of its own but part of the event's data, and may be missing at any step.
  const uri = useSelector(
    (state: CalendarState) => field.selector(state, "eventData")?.location?.uri,
  );
  // A slot counts even when no room is chosen in it yet.
  const hasRooms = useSelector((state: CalendarState) =>
    Boolean(field.selector(state, "resources")?.length),
  );
  const loadPlaces = useRequest(loadLocationSuggestions);
  const { suggestions, ask, clear } = useSuggestions((part) => loadPlaces({ part }));
  const url = getOrganizationMapUrl(uri);

  // Rooms take the place of a location, but not while one is written anew.
  const isShown = useRef(false);
  // Once true, it stays so until the field is mounted anew. With rooms and the text "Harbour" the
  // input shows; when the text is cleared, the condition alone would be false and the input would
  // vanish under the writer's hands.
  isShown.current ||= Boolean(location) || !hasRooms;

  // An object without a uri removes the stored one.
  const setUri = (place: { uri?: string }) =>
    void dispatch(eventFormActions.setLocationUri({ form: field.form })(place));

  return (
    isShown.current && (
      <EventFormField
        className="qa-LocationField"
        label={Localizer.get("event", "fieldTitle_location")}
        readOnly={readOnly}
        renderValue={() =>
          url ? (
            <Link url={url} target="_blank">
              <SvgIcon glyph={SvgIcon.GLYPHS.zqMaps} width={16} height={16} /> {location}
            </Link>
          ) : (
            <FormattedDescription html={html} />
          )
        }
      >
        <Suggest
          textInput={LinkedTextInput}
          textInputProps={{ url, glyph: SvgIcon.GLYPHS.zqMaps }}
          suggestionsMaxWidthMultiplier={1}
          placeholder={Localizer.get("event", "locationInputPlaceholder")}
          value={location}
          onChange={(text) => {
            // Text first, then the uri, so that the old link doesn't outlive the text it belonged
            // to.
            write(text);
            // The bookmark was that of the text before.
            setUri({});
          }}
          onSuggestionSelected={({ uri }) => setUri(uri === undefined ? {} : { uri })}
          suggestions={suggestions}
          onSuggestionsUpdateRequested={ask}
          onSuggestionsClearRequested={clear}
          getSuggestionValue={({ value }) => value}
          renderSuggestion={(place) => <LocationSuggestItem {...place} />}
        />
      </EventFormField>
    )
  );
}
