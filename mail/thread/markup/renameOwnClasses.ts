/** How the class names begin that the page's styles give a look by themselves. */
const OWN_NAMES =
  "_ Theme Text Button2 Spin2 MessageBody index_ style_ is- js- svg- icon-svg loader unread_ico " +
  "message- thread attachments classifier translator quickReply suggestion phishingAlert " +
  "color_monogram zqbble";

/** In an attribute's value, or after the dot or the quotes of a selector. */
const OWN_CLASS = new RegExp(`(^|[\\s."])(?=${OWN_NAMES.replace(/ /g, "|")})`, "g");

const CLASS_SELECTOR = /\.[-\w]+|\[class[^\]]*\]/g;

const rename = (names: string) => names.replace(OWN_CLASS, "$1mail-");

/** A mail's elements may bear names of the page's own: renamed, they look as their author meant. */
export function renameOwnClasses(mail: Element): void {
  for (const element of mail.querySelectorAll("[class]")) {
    // The fields of a form may hide its `className`.
    const names = element.attributes.getNamedItem("class");
    const renamed = names && rename(names.value);
    if (renamed && renamed !== names.value) {
      names.value = renamed;
    }
  }
}

/** The same for the selectors of the mail's styles. */
export const renameInSelector = (selector: string) => selector.replace(CLASS_SELECTOR, rename);
