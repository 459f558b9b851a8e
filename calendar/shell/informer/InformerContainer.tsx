export interface InformerContainerProps {
  /** Where the notes come from, a path of the page's own host. */
  route: string;
  node: string;
  lang?: string;
  /** Ids of notes that are not shown. A new list starts the informer over. */
  lockedInformers?: readonly string[];
  className?: string | undefined;
}

/** News of the calendar, one note at a time. */
export default function InformerContainer(_: InformerContainerProps) {
  return null;
}
