/** Whether the string has the input's characters in their order, with any others between them. */
export function fuzzySearch(string: string, input: string): boolean {
  let position = 0;
  for (let index = 0; index < string.length && position < input.length; index += 1) {
    if (string.charAt(index) === input.charAt(position)) {
      position += 1;
    }
  }
  return position === input.length;
}
