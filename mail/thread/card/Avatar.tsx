/*
 * Draws a contact as a monogram, a picture or, for a picture in a spam message, a blocked icon.
 * The message's context decides about spam, so the caller needn't pass it.
 */
import { useContext } from "react";
import { classNames } from "../../shared/classNames.ts";
import { MessageDataContext, VisualContext } from "../contexts.ts";
import type { AvatarInfo } from "../types.ts";
import styles from "./Avatar.module.css";
import { BlockedIcon } from "./BlockedIcon.tsx";

interface AvatarProps {
  avatar: AvatarInfo;
  className: string;
  imageClassName: string;
  monogramClassName: string;
  label?: string | undefined;
}

/** The round picture of a contact. A spam message shows no pictures of its senders' choosing. */
export function Avatar({ avatar, label, ...classes }: AvatarProps) {
  // The colour comes without its "#". When it is missing, the background is left to the stylesheet
  // and the monogram gets no colour class.
  const { type, image, monogram, color } = avatar;
  const { isVoiceOverRunning } = useContext(VisualContext);
  // In spam the img element isn't rendered at all, so the browser never requests the sender's
  // picture.
  const { isSpam } = useContext(MessageDataContext);
  // Whatever isn't a monogram is treated as a picture.
  const isMonogram = type === "monogram";
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: test automation finds the avatar by it
    <div
      className={classNames(
        classes.className,
        !isMonogram && !isSpam && "has-image",
        isSpam && styles.spam,
      )}
      style={{ backgroundColor: color ? `#${color}` : undefined }}
      aria-hidden={isVoiceOverRunning || undefined}
      aria-label={label}
    >
      {isMonogram && (
        <div className={classNames(classes.monogramClassName, color && "color_monogram")}>
          {monogram}
        </div>
      )}
      {!isMonogram && isSpam && <BlockedIcon size={16} />}
      {!isMonogram && !isSpam && (
        <img className={classes.imageClassName} src={image || undefined} alt="" loading="lazy" />
      )}
    </div>
  );
}
