import type { ComponentType, ReactElement } from "react";

export interface NewYearProps {
  lang: string;
  isProd?: boolean;
  /** Tells who somebody is, once the pointer rests on the trigger. */
  PersonCard: ComponentType<{
    login: string;
    trigger: ReactElement<{ onMouseEnter?: (() => void) | undefined }>;
  }>;
}

/** The congratulations of colleagues, behind a button in the page's element with "data-new-year". */
export function NewYear(_: NewYearProps) {
  return null;
}
