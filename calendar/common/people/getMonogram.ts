const EMAIL = /^[a-zа-яё\d].*@/i;
const NO_LETTERS = /[^a-zа-яё\d\s]/gi;
const NO_LETTER = /[^a-zа-яё\d]/i;
const CAPITALS = /[A-ZА-ЯЁ]/g;

/** One or two letters in the place of a picture: "IP" for Ivan Petrov. */
export function getMonogram(text = ""): string {
  const isEmail = EMAIL.test(text);
  const name = isEmail ? text : text.replace(NO_LETTERS, "").trim();
  // Split at each single character: after two blanks the second word is empty.
  const [first = "", second = ""] = name.split(NO_LETTER);
  const capitals = first.match(CAPITALS) ?? [];
  const [capital] = /^[A-ZА-ЯЁ]/.test(name) ? capitals.slice(1) : capitals;
  const initial = name.charAt(0);
  if (isEmail) {
    return initial.toUpperCase();
  }
  return (first.length === 2 ? first : initial + (capital ?? second.charAt(0))).toUpperCase();
}
