/** Of the first two words, or the first two letters of the only one. */
export function getInitials(title: string): string {
  const [first = "", second] = title.split(" ");
  const letters = second ? first.slice(0, 1) + second.slice(0, 1) : first.slice(0, 2);
  return letters.toUpperCase();
}
