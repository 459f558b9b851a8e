import { cleanMail } from "../../shared/cleanMail.ts";
import { confineStyles } from "./confineStyles.ts";
import { showLightPictures } from "./lightScheme.ts";
import { WRAPPED } from "./pageLook.ts";
import { renameOwnClasses } from "./renameOwnClasses.ts";
import { separateNames } from "./separateNames.ts";

/**
 * The element's content as markup that runs nothing in the page. Style elements stay only when it
 * is known which message they are for.
 */
export function cleanMarkup(container: HTMLElement, mid?: string): string {
  const mail = cleanMail(container);
  if (!mail) {
    return "";
  }
  confineStyles(mail, mid, container.hasAttribute(WRAPPED));
  showLightPictures(mail);
  if (mid !== undefined) {
    renameOwnClasses(mail);
    separateNames(mail, mid);
  }
  return mail.innerHTML;
}
