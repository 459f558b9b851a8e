import { type ComponentType, createContext, type ReactElement } from "react";

export type PersonCardComponent = ComponentType<{
  login: string;
  trigger: ReactElement<{ onMouseEnter?: (() => void) | undefined }>;
}>;

/** The page's own card of a person: this library knows no people. */
export const PersonCardContext = createContext<PersonCardComponent | null>(null);
