/*
 * Searches for a room in the slot's office and hands the choice to the parent. Opening starts a
 * search with an empty text; typing, focusing the input and changing the office start others, and
 * the answers are filtered before they are listed. A room is chosen by its button, or by Enter,
 * which looks through the rooms already listed. Nothing is written to the form here: the callbacks
 * leave that to the parent.
 */
import { useLayoutEffect, useState } from "react";
import { isDeskOffice } from "../../../core/eventForm/rooms.ts";
import type { ResourceSlot, Room } from "../../../core/events/EventData.ts";
import { useRequest } from "../../../core/store/useRequest.ts";
import { resourcesSuggestActions } from "../../../core/suggest/actions.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { useEventRequest } from "../../../event/fields/useEventRequest.ts";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { filterSuggestedResources } from "../../../event/helpers/filterSuggestedResources.ts";
import { Spinner } from "../../../kit/wrappers/index.ts";
import { useInputLayer } from "../modalStack.ts";
import { PickerScreen } from "../PickerScreen.tsx";
import { TouchSuggest } from "../TouchSuggest.tsx";
import { useTouchForm } from "../touchForm.ts";
import type { PickerState } from "../usePicker.ts";
import { useSearch } from "../useSearch.ts";
import styles from "./rooms.module.css";
import { TouchOfficePicker } from "./TouchOfficePicker.tsx";
import { TouchResource } from "./TouchResource.tsx";

interface RoomPickerProps {
  picker: PickerState;
  slot: ResourceSlot;
  onOfficeChange: (officeId: number) => void;
  onChoice: (room: Room) => void;
  /**
   * Called when the screen is left without a choice.
   */
  onBack: () => void;
}

/** Finds a free room of an office. */
export function RoomPicker({ picker, slot, onOfficeChange, onChoice, onBack }: RoomPickerProps) {
  const field = useTouchForm();
  const { form, rights, editing } = field;
  const { officeId, resource } = slot;
  const inputs = useInputLayer(picker.isOpen);
  const time = useEventRequest(form);
  const [slots = []] = useFieldValue(field, "resources");
  const [hasError, setError] = useState(false);
  const [isFocused, setFocused] = useState(false);
  const loadRooms = useRequest(resourcesSuggestActions.loadSuggestions);
  // A desk takes the place of the people and of all other rooms.
  const isForbidden = !rights.canEdit && isDeskOffice(officeId);
  // For a forbidden desk office the answer is an empty list with no request sent, so the user
  // reads the same message as when no room is free.
  const { text, isLoading, found, ...list } = useSearch(async (query) =>
    isForbidden ? [] : loadRooms({ ...time, query, officeId, filter: "" }),
  );
  // Filtering happens on every render, not when the answer comes, so a change of the form's rooms
  // or of the rights works on a list that is already loaded.
  const rooms = filterSuggestedResources(found, {
    resources: slots,
    canEdit: rights.canEdit,
    applyToFuture: editing?.applyToFuture ?? false,
  });

  // Before anything is seen: a list that wasn't asked for yet looks as if no room were free.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only opening and closing begin anew
  useLayoutEffect(() => {
    if (picker.isOpen) {
      list.search("");
    } else {
      // The component stays mounted while its screen is hidden. Without this the next opening
      // would begin with the old error mark and clear button.
      list.reset();
      setError(false);
      setFocused(false);
    }
  }, [picker.isOpen]);

  const search = (next: string) => {
    // The mark belongs to the text that was last entered, so any new search takes it away.
    setError(false);
    list.search(next);
  };
  const chooseTyped = (typed: string) => {
    const name = typed.trim().toLowerCase();
    // An empty string is part of every name: without this check Enter on a blank input would
    // choose the first room of the list.
    if (!name) {
      return true;
    }
    // Part of a name is enough, in any case, and the first room in list order wins: " ERON "
    // becomes "eron" and finds "Heron". Rooms without a name are passed over.
    const room = rooms.find((each) => each.name?.toLowerCase().includes(name));
    if (room) {
      onChoice(room);
    } else {
      setError(true);
    }
    return true;
  };

  // Loading shows in one place at a time: in the input while rooms are listed, otherwise as a
  // spinner in the empty list. Once loading is over, an empty list says that no room is free if
  // the text is blank, and that nothing matches if it isn't.
  return (
    <PickerScreen
      className="qa-TouchResourcesPicker"
      visible={picker.isOpen}
      title={Localizer.get("event", "fieldTitle_resources")}
      onBack={onBack}
    >
      <div className={styles.picker}>
        <TouchSuggest
          inputs={inputs}
          value={text}
          placeholder={Localizer.get("event", "resourceSuggestPlaceholder")}
          hasError={hasError}
          isLoading={isLoading && rooms.length > 0}
          canClear={isFocused}
          onClear={() => {
            search("");
            // Takes the clear button away until the input gets focus again.
            setFocused(false);
          }}
          onChange={search}
          onFocus={() => {
            setFocused(true);
            search(text);
          }}
          onEnter={chooseTyped}
        />
        {resource && (
          <>
            <h2 className={styles.title}>{Localizer.get("event", "selectedRoom")}</h2>
            <TouchResource room={resource} />
          </>
        )}
        <h2 className={styles.title}>{Localizer.get("event", "widgetTab_suggest")}</h2>
        {rooms.map((room) => (
          <TouchResource
            key={room.email}
            room={room}
            isLocationHidden
            action={{
              text: Localizer.get("event", "reserveRoom"),
              onClick: () => onChoice(room),
            }}
          />
        ))}
        {rooms.length === 0 && (
          <div className={styles.empty}>
            {isLoading ? (
              <Spinner size="s" />
            ) : text === "" ? (
              Localizer.get("errors", "resourceFreeNotFound")
            ) : (
              Localizer.get("common", "noSuggestions")
            )}
          </div>
        )}
        <TouchOfficePicker
          officeId={officeId}
          onChange={(id) => {
            // The current office tapped again changes nothing, so the form isn't written and the
            // list stays.
            if (id !== officeId) {
              onOfficeChange(id);
              // The rooms in the list belong to the office just left. They go before the same text
              // is searched for again.
              list.clear();
              search(text);
            }
          }}
        />
      </div>
    </PickerScreen>
  );
}
