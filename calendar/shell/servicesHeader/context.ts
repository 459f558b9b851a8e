import { createContext, useContext } from "react";

export interface KWHeaderContextValue {
  getText: (key: string) => string;
  lang: string;
  theme: "light" | "dark";
  /** The service whose page this is. */
  currentService: string;
  /** Called instead of following the link to it. */
  onCurrentServiceClick: () => void;
  timeZone: string | undefined;
  calendarDay: number | undefined;
  zelmarLink: string | undefined;
  zelmar360Link: string | undefined;
  /** A picture in the place of both logos. */
  customLogoUrl: string | undefined;
  /** Counts a path below that of the header. */
  count: (...path: unknown[]) => void;
}

export const KWHeaderContext = createContext<KWHeaderContextValue | null>(null);

export function useKWHeader(): KWHeaderContextValue {
  const value = useContext(KWHeaderContext);
  if (!value) {
    throw new Error("A part of the services header stands outside of it");
  }
  return value;
}
