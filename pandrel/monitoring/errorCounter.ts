/*
 * Sets up the shared error counter on the page's monitoring object, in the curtain's variant.
 */
import { defineErrorCounter } from "../../calendar/core/monitoring/errors/errorCounter.ts";
import { curtainVariant } from "../../calendar/core/monitoring/errors/variants.ts";
import { getRum } from "../../calendar/core/monitoring/rumInterface.ts";

defineErrorCounter(getRum(), curtainVariant());
