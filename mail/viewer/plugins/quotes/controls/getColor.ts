export const defaultColor = "#666";

const colors = new Map<string, string>();

/** Mid-tones alone, so that a line and white letters on it stand out on any ground. */
const randomDigit = () => (4 + Math.floor(Math.random() * 9)).toString(16);

/** One author keeps one colour in all quotes of the page. */
export function getColor(email: string | undefined): string {
  if (!email) {
    return defaultColor;
  }
  const color = colors.get(email) ?? `#${Array.from({ length: 6 }, randomDigit).join("")}`;
  colors.set(email, color);
  return color;
}
