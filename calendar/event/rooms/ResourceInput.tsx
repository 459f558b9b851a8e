/*
 * Renders a picker that hands on one room at most and searches an office for it. Typing goes
 * through `useSuggestions` to `search`, which loads rooms, then their details, and filters them
 * against the rooms already chosen there. A room is taken from the list, by Enter on its full
 * name, or after the field was left with the name in it; all these ways end in `change`. Refs hold
 * the typed text and whether there is a room, because key handlers and awaited searches can run
 * before the next render.
 */
import { type SyntheticEvent, useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { ResourceZqbble } from "../../common/people/ResourceZqbble.tsx";
import { isDeskOffice } from "../../core/eventForm/rooms.ts";
import type { WantedTime } from "../../core/events/availabilityRequest.ts";
import type { ResourceSlot, Room } from "../../core/events/EventData.ts";
import { useSubmission } from "../../core/forms/Form.tsx";
import { holdSubmit } from "../../core/forms/submission.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { resourcesSuggestActions } from "../../core/suggest/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import { inputKeyCodes } from "../../kit/wrappers/index.ts";
import { filterSuggestedResources } from "../helpers/filterSuggestedResources.ts";
import { isCtrlEnter } from "../helpers/isCtrlEnter.ts";
import { returnIfSaving } from "../suggest/missing.ts";
import { Picker } from "../suggest/Picker.tsx";
import { useSuggestions } from "../suggest/useSuggestions.ts";
import { describeDueDate } from "./describeDueDate.ts";
import { ResourceSuggestion } from "./ResourceSuggestion.tsx";

export interface ResourceInputProps {
  /** The chosen room, if there is one. */
  value: readonly Room[];
  onChange: (rooms: Room[]) => void;
  officeId: number | null;
  /** All rows of the field. */
  resources: readonly ResourceSlot[];
  /** What the room must have, joined by commas. */
  filter?: string | undefined;
  time: WantedTime;
  /** The whole series is edited. */
  applyToFuture: boolean;
  canEdit: boolean;
  isFullForm?: boolean | undefined;
}

type InputError =
  "resourceFreeNotFound" | "resourceAlreadyAdded" | "resourceDoesNotExist" | "defaultError";

/**
 * A missing room gives undefined and matches no name, not even an empty one. Case and the blanks
 * around the typed text don't count: " Heron " finds "heron".
 */
const isNamed = (name: string) => (room: Room | null) =>
  room?.name?.toLowerCase() === name.trim().toLowerCase();

/** Finds one free room of an office. */
export function ResourceInput(props: ResourceInputProps) {
  const { value, officeId, filter = "", time, applyToFuture, canEdit, isFullForm } = props;
  const dispatch = useDispatch();
  const submission = useSubmission();
  const loadRooms = useRequest(resourcesSuggestActions.loadSuggestions);
  const loadDetails = useRequest(resourcesSuggestActions.loadSuggestionsDetails);
  const [text, setText] = useState("");
  const [error, setError] = useState<InputError | null>(null);
  // Keys follow each other faster than the field is drawn.
  const typed = useRef("");
  const hasRoom = useRef(false);
  // `change` sets this ahead of the parent; each render puts it back to what the parent really
  // holds.
  hasRoom.current = value.length > 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was said of another search
  useEffect(() => setError(null), [time, filter]);

  const chosen = props.resources.filter((slot) => slot.officeId === officeId && slot.resource);
  // A desk takes the place of the people and of all other rooms.
  const isForbidden = !canEdit && Boolean(time.exceptEventId) && isDeskOffice(officeId);
  const search = async (query: string): Promise<Room[]> => {
    if (isForbidden) {
      setError("resourceFreeNotFound");
      return [];
    }
    const found = await loadRooms({ ...time, query, officeId, filter });
    const rooms = filterSuggestedResources(await loadDetails({ suggestions: found }), {
      applyToFuture,
      canEdit,
      resources: chosen,
    });
    // The text may have changed while the two requests ran, and an answer to an older query must
    // not touch the error. A search from `findLeft` is such a case as well: the field was emptied
    // before it, and it reports its own error.
    if (query === typed.current) {
      // What Enter has said of a name without rooms stays.
      setError((last) => {
        // Found rooms wipe out the last error. An empty result for an empty field means that no
        // room is free; an empty result for "abc" leaves the error as it was.
        if (rooms.length > 0) {
          return null;
        }
        return query === "" ? "resourceFreeNotFound" : last;
      });
    }
    return rooms;
  };
  const { suggestions, ask, clear } = useSuggestions(search);
  const latest = useLatest({ search, time, onChange: props.onChange });

  const write = (next: string) => {
    // Beside a chosen room no text is accepted, but the field can still be emptied. The ref is set
    // along with the state, so the next key reads the new text even before a render.
    if (next === "" || !hasRoom.current) {
      typed.current = next;
      setText(next);
    }
  };

  const change = (rooms: readonly Room[]) => {
    // The picker adds a chosen suggestion at the end, so of [a, b] the room a stays and b is
    // dropped.
    const first = rooms.slice(0, 1);
    // Must not wait for the parent's render: a pending `findLeft` looks here to see whether a room
    // was taken meanwhile.
    hasRoom.current = first.length > 0;
    setError(null);
    latest.current.onChange(first);
    // Clears the address that the map button of a suggestion has set.
    dispatch(ferrowActions.setResourceEmail({ resourceEmail: "" }));
  };

  const chooseTyped = () => {
    // Looks through the suggestions already here; a list still on its way is left to `findLeft`.
    const room = typed.current && suggestions.find(isNamed(typed.current));
    if (room) {
      write("");
      clear();
      change([room]);
    }
  };

  const findLeft = async (name: string, input: HTMLElement): Promise<void> => {
    // Keeps the search and the time of this moment; after the wait `latest.current` may hold
    // others.
    const asked = latest.current;
    const rooms = await asked.search(name).catch(() => null);
    // If the field is gone, has a room or holds new text by now, the old name no longer counts.
    if (!input.isConnected || hasRoom.current || typed.current) {
      return;
    }
    // Rooms free at the old time may be taken at the new one, so the search starts over, as often
    // as the time changes during it.
    if (asked.time !== latest.current.time) {
      return findLeft(name, input);
    }
    const room = rooms?.find(isNamed(name));
    if (room) {
      change([room]);
    } else {
      // A null list means that the search failed, which is told apart from a search that found no
      // room of this name.
      await returnIfSaving(submission, input, () => {
        write(name);
        setError(rooms ? "resourceDoesNotExist" : "defaultError");
      });
    }
  };

  /** Whoever has typed the whole name means that room, also when the list has not come yet. */
  const leave = ({ target }: SyntheticEvent) => {
    // If this finds the room, it empties `typed`; the name below is then empty and no second
    // search starts.
    chooseTyped();
    const name = typed.current.trim();
    write("");
    // A name that a row of this office already holds is dropped without a search.
    const isAdded = chosen.some(({ resource }) => isNamed(name)(resource));
    if (name && !isAdded && target instanceof HTMLElement) {
      holdSubmit(submission.form, findLeft(name, target));
    }
  };

  return (
    <Picker<Room>
      value={value}
      onChange={change}
      inputValue={text}
      onInputChange={(next) => {
        setError(null);
        write(next);
      }}
      placeholder={Localizer.get("event", "resourceSuggestPlaceholder")}
      error={error && Localizer.get("errors", error)}
      info={value[0] && describeDueDate(value[0])}
      renderItem={({ item, selected, onCloseClick }) => (
        <ResourceZqbble
          resource={item}
          isFullForm={isFullForm}
          hovered={selected}
          onCloseClick={onCloseClick}
        />
      )}
      suggestions={suggestions}
      onSuggestionsUpdateRequested={ask}
      onSuggestionsClearRequested={clear}
      shouldRenderSuggestions={() => !hasRoom.current}
      getSuggestionValue={({ email }) => email}
      renderSuggestion={(room) => <ResourceSuggestion room={room} isFullForm={isFullForm} />}
      onKeyDown={(event) => {
        // Ctrl+Enter doesn't take the focus away, so the typed name is dealt with as if the field
        // had been left.
        if (isCtrlEnter(event)) {
          leave(event);
        } else if (event.keyCode === inputKeyCodes.ENTER) {
          chooseTyped();
        }
      }}
      onKeyUp={({ keyCode }) => {
        // A match on key down has emptied `typed` already. Text that is still here when Enter is
        // released fitted no suggestion.
        if (keyCode === inputKeyCodes.ENTER && typed.current) {
          const isAdded = chosen.some(({ resource }) => isNamed(typed.current)(resource));
          setError(isAdded ? "resourceAlreadyAdded" : "resourceDoesNotExist");
        }
      }}
      onBlur={leave}
    />
  );
}
