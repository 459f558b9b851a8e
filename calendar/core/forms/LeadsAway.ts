import { createContext } from "react";
import type { Blocker } from "../router/appHistory.ts";

/** Whether an address leads away from the forms of a screen: none does while they are being sent. */
export const LeadsAway = createContext<Blocker>(() => false);
