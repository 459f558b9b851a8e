/**
 * Browsers take the first image map of a name in the page, open one accordion of a name, and mark
 * one radio button: each message needs names of its own, or one would change the other.
 */
export function separateNames(mail: Element, mid: string): void {
  const rename = (selector: string, attribute: string, pattern: RegExp) => {
    for (const element of mail.querySelectorAll(selector)) {
      const name = element.getAttribute(attribute);
      // The buttons of a form belong together anyway, and their names are sent.
      if (name && !(element.localName === "input" && element.closest("form"))) {
        element.setAttribute(attribute, name.replace(pattern, `$&${mid}-`));
      }
    }
  };
  rename("map, details, input[type=radio i]", "name", /^/);
  rename("[usemap]", "usemap", /#/);
}
