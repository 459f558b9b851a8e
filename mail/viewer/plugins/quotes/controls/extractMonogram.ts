/** The first character, also where it takes two code units. */
const initial = (text: string | undefined) => (text ? [...text][0] : "")?.toUpperCase() ?? "";

export function extractMonogram(name: string | undefined, email: string | undefined): string {
  if (name) {
    const parts = name.split(" ");
    const last = parts.length > 1 ? parts[parts.length - 1] : "";
    return initial(parts[0]) + initial(last);
  }
  return initial(email) || "—";
}
