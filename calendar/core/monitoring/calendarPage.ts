import { defineDelivery } from "./delivery.ts";
import { defineErrorCounter } from "./errors/errorCounter.ts";
import { defineExternalErrors } from "./errors/externalErrors.ts";
import { calendarVariant } from "./errors/variants.ts";
import { defineRum } from "./rumInterface.ts";
import { observeLongTasks } from "./timing/longTasks.ts";
import { defineTiming } from "./timing/timing.ts";

/** The calendar page's inline script: the whole library, before any other code runs. */
const rum = defineRum();
defineTiming(rum);
observeLongTasks(rum);
defineErrorCounter(rum, calendarVariant);
defineExternalErrors(rum);
defineDelivery(rum);
