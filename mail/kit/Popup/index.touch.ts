/*
 * Offers the popup's exports and calls `startClickEvent` on loading.
 */
import { startClickEvent } from "../core/clickEvent.ts";

export * from "./index.ts";

startClickEvent();
