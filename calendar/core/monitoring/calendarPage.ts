import { defineDelivery } from "./delivery.ts";
import { defineErrorCounter } from "./errorCounter.ts";
import { defineExternalErrors } from "./externalErrors.ts";
import { observeLongTasks } from "./longTasks.ts";
import { defineRum } from "./rumInterface.ts";
import { defineTiming } from "./timing.ts";
import { calendarVariant } from "./variants.ts";

/** The calendar page's inline script: the whole library, before any other code runs. */
const rum = defineRum();
defineTiming(rum);
observeLongTasks(rum);
defineErrorCounter(rum, calendarVariant);
defineExternalErrors(rum);
defineDelivery(rum);
