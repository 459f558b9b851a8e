import {
  getFieldValue,
  getInitialValues,
  type StateWithForms,
} from "../../core/forms/selectors.ts";
import type { LayerParticipant } from "../../core/layers/LayerRecord.ts";
import { isNativeEmail } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isCorpEmail } from "../../core/runtime/isCorpEmail.ts";
import { containsEmail } from "../../event/helpers/containsEmail.ts";
import { isEmailAddress } from "../../event/helpers/isEmailAddress.ts";
import { LAYER_FORM } from "./layerValues.ts";

const NOBODY: readonly LayerParticipant[] = [];

/** With whom the calendar in the panel is to be shared. */
export const getParticipants = (state: StateWithForms): readonly LayerParticipant[] =>
  getFieldValue<readonly LayerParticipant[] | null | undefined>(
    state,
    LAYER_FORM,
    "participants",
  ) ?? NOBODY;

/** Whose look-ups run, each with what the form began with: those of all calendars bear one name. */
export const awaited = new Map<LayerParticipant, object | undefined>();

/** Those who are still being looked up for the calendar in the panel. */
export function getAwaited(state: StateWithForms): LayerParticipant[] {
  const opened = getInitialValues(state, LAYER_FORM);
  return [...awaited.keys()].filter((person) => awaited.get(person) === opened);
}

/** In companies, colleagues alone. */
export const isSuitable = (email: string): boolean =>
  isEmailAddress(email) && (!Environment.isCorp || isCorpEmail(email));

/** Whether somebody can be given access: nobody twice, and not the user himself. */
export const mayShareWith = (email: string, participants: readonly LayerParticipant[]): boolean =>
  isSuitable(email) && !isNativeEmail(email) && !containsEmail(email, participants);
