/*
 * Draws the phishing warning as a header and a body with two buttons, and leaves texts, theme and
 * reactions to its caller. It keeps no state, so a tap changes nothing here by itself.
 */
import "./PhishingAlert.css";
import { classNames } from "../../shared/classNames.ts";
import { Button } from "../ui/Button.tsx";

interface PhishingAlertProps {
  title: string;
  text: string;
  deleteButtonText: string;
  infoButtonText: string;
  /**
   * Both handlers receive the event itself, which lets the caller cancel its default action.
   */
  onDelete(event: Event): void;
  onMoreInfo(event: Event): void;
  darkTheme: boolean;
}

/** Two blocks without a common box: only so does the header stay in view for the whole thread. */
export function PhishingAlert({ title, text, darkTheme, ...props }: PhishingAlertProps) {
  // Both blocks need the theme class, as they share no parent that could carry it. In the light
  // theme the value is false and stands for no class.
  const theme = darkTheme && "is-dark-theme";
  return (
    <>
      <div className={classNames("phishingAlert-header", theme)}>
        <div className="phishingAlert-header_image" />
        <div className="phishingAlert-header_title">{title}</div>
      </div>
      <div className={classNames("phishingAlert-body", theme)}>
        <div className="phishingAlert-body_text">{text}</div>
        <div className="phishingAlert-buttons">
          <Button className="phishingAlert-buttons_action" primary onClick={props.onDelete}>
            {props.deleteButtonText}
          </Button>
          <Button className="phishingAlert-buttons_info" onClick={props.onMoreInfo}>
            {props.infoButtonText}
          </Button>
        </div>
      </div>
    </>
  );
}
