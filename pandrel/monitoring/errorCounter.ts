import { defineErrorCounter } from "../../calendar/core/monitoring/errorCounter.ts";
import { getRum } from "../../calendar/core/monitoring/rumInterface.ts";
import { curtainVariant } from "../../calendar/core/monitoring/variants.ts";

defineErrorCounter(getRum(), curtainVariant());
