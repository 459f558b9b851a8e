/*
 * Sets up the shared handling of external errors on this page.
 */
import { defineExternalErrors } from "../../calendar/core/monitoring/errors/externalErrors.ts";
import { getRum } from "../../calendar/core/monitoring/rumInterface.ts";

defineExternalErrors(getRum());
