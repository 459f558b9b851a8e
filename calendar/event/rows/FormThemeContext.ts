import { createContext } from "react";

/** How the rows of a form stand: "full" on the event's page, "spaceship" beside the timeline. */
export type FormTheme = "full" | "spaceship";

/** Popups and the preview have none. */
export const FormThemeContext = createContext<FormTheme | undefined>(undefined);
