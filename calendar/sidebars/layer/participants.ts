import { getFieldValue, type StateWithForms } from "../../core/forms/selectors.ts";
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

/** Whether somebody can be given access: nobody twice, not the user himself, colleagues alone. */
export const mayShareWith = (email: string, participants: readonly LayerParticipant[]): boolean =>
  isEmailAddress(email) &&
  !isNativeEmail(email) &&
  !containsEmail(email, participants) &&
  (!Environment.isCorp || isCorpEmail(email));
