import { jsI18n } from "./strings.ts";
import { Button } from "./ui/Button.tsx";

/** All that an outdated web view shows. */
export const ThreadWrapper = (
  <div className="thread-wrapper">
    <p className="thread-wrapper__text">{jsI18n("unsupportedBrowserText")}</p>
    <Button
      component="a"
      primary
      className="thread-wrapper__button"
      href={jsI18n("unsupportedBrowserLink")}
      target="_blank"
    >
      {jsI18n("unsupportedBrowserLinkText")}
    </Button>
  </div>
);
