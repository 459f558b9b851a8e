/*
 * Sets up the shared delivery of reports on this page's monitoring object.
 */
import { defineDelivery } from "../../calendar/core/monitoring/delivery.ts";
import { getRum } from "../../calendar/core/monitoring/rumInterface.ts";

defineDelivery(getRum());
