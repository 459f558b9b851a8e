/** By language. */
export type Texts = Partial<Record<string, string>>;

/** A note about something new. */
export interface Note {
  id: string;
  /** Minutes between two showings, unless the user has closed it. */
  currentInformerTimeout: number;
  title?: Texts;
  text?: Texts;
  /** The text is written in the markdown dialect. */
  qvd?: boolean;
  button?: { link?: string; text?: Texts };
  iconUrl: string;
}

export interface Manifest {
  /** A new one starts every note afresh. */
  keyEpoch: string | number;
  /** Seconds before the first note of a page. */
  beforeShowTimeout: number;
  /** Minutes between any two notes. */
  informerInterval: number;
  informers: Note[];
}
