/** A pause of more milliseconds begins a new word. */
const SEARCH_TIMEOUT = 1500;

export interface TypedWord {
  term: string;
  lastCharacter: string;
  time: number;
}

export const NOTHING_TYPED: TypedWord = { term: "", lastCharacter: "", time: 0 };

const normalize = (text: string) => text.toLowerCase().replace("ё", "е");

interface Search {
  /** Of the items in their order; undefined for those that cannot be chosen. */
  texts: readonly (string | undefined)[];
  /** The hovered item, or -1. */
  current: number;
  typed: TypedWord;
  character: string;
  now: number;
}

/** The item that a further character leads to, or -1; one letter again and again steps on. */
export function typeAhead({ texts, current, typed, character, now }: Search) {
  const isRepeated = character === typed.lastCharacter && typed.term.length === 1;
  const isNew = isRepeated || now - typed.time > SEARCH_TIMEOUT;
  const term = isNew ? character : typed.term + character;
  const isMatch = (index: number) =>
    Boolean(texts[index] && normalize(texts[index]).startsWith(normalize(term)));

  const first = Math.max(current, 0) + (isRepeated && isMatch(current) ? 1 : 0);
  const found = texts.map((_, step) => (first + step) % texts.length).find(isMatch) ?? -1;
  return { found, typed: { term, lastCharacter: character, time: now } };
}
