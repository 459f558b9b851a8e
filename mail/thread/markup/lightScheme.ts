/**
 * Mails show their light look whatever theme the device has: it is the one that a light card needs,
 * and that a dark card recolours. Always and never are conditions, so that lists and `not` stay right.
 */
export const toLightScheme = (media: string) =>
  media
    .replace(/\(\s*prefers-color-scheme\s*:\s*light\s*\)/gi, "(min-width: 0)")
    .replace(/\(\s*prefers-color-scheme\s*:\s*dark\s*\)/gi, "(max-width: 0)");

/** A logo for dark grounds would be white on white. */
export function showLightPictures(mail: Element): void {
  for (const source of mail.querySelectorAll("source[media]")) {
    source.setAttribute("media", toLightScheme(source.getAttribute("media") ?? ""));
  }
}
