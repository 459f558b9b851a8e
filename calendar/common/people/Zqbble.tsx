/*
 * Draws the chip that people and rooms share: an optional avatar, the label, extra details, an
 * optional cross and then the children. It holds no state; the look follows from the props, and
 * pointer events go straight to the handlers given. A URL turns the whole chip into a link, which
 * is why the cross has to hold back the link's own action.
 */
import type { ElementType, MouseEvent, ReactNode, Ref } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Availability } from "../../core/events/Availability.ts";
import { Decision } from "../../core/events/Decision.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { Avatar } from "./Avatar.tsx";
import styles from "./Zqbble.module.css";

export interface ZqbbleProps {
  ref?: Ref<HTMLElement>;
  className?: string | undefined;
  name?: string | undefined;
  /** Shown where there is no name. */
  email?: string | undefined;
  login?: string | undefined;
  hasAvatar?: boolean;
  /**
   * Fills the background of the span around the avatar, so it has no effect when hasAvatar is
   * false.
   */
  avatarBorderColor?: string | undefined;
  /** Marks the avatar. */
  decision?: Decision | null | undefined;
  /**
   * Only BUSY and MAYBE change the look; other values add no class.
   */
  availability?: Availability | null | undefined;
  /** Whether the name shows as a tooltip, too. */
  hasTitle?: boolean;
  url?: string | undefined;
  /**
   * Used only together with a url.
   */
  target?: string | undefined;
  /** Looks as if it could be pressed. */
  hoverable?: boolean | undefined;
  /** Looks as if the pointer was on it. */
  hovered?: boolean | undefined;
  extraInfo?: ReactNode;
  superExtraInfo?: ReactNode;
  onClick?: ((event: MouseEvent<HTMLElement>) => void) | undefined;
  onMouseEnter?: ((event: MouseEvent<HTMLElement>) => void) | undefined;
  onMouseLeave?: ((event: MouseEvent<HTMLElement>) => void) | undefined;
  /** Gives the chip a cross. */
  onCloseClick?: ((event: MouseEvent<HTMLElement>) => void) | undefined;
  children?: ReactNode;
}

/**
 * Needs an entry for each decision a chip can be given. Undecided and maybe share the question
 * mark.
 */
const DECISION_GLYPHS = {
  [Decision.UNDECIDED]: SvgIcon.GLYPHS.question,
  [Decision.MAYBE]: SvgIcon.GLYPHS.question,
  [Decision.YES]: SvgIcon.GLYPHS.accept,
  [Decision.NO]: SvgIcon.GLYPHS.busy,
};

/**
 * An empty url counts as none, which keeps the tag in step with the href below: both test for
 * truthiness.
 */
const getTag = (url: string | undefined): ElementType => (url ? "a" : "span");

/** A chip: a person or a room. */
export function Zqbble(props: ZqbbleProps) {
  const { name, email, login, decision, availability, url, target } = props;
  const { hasAvatar = true, hasTitle = true, onCloseClick } = props;
  // An empty name falls back to the email, too, which ?? would not do. The same label feeds the
  // monogram, the visible text and the tooltip.
  const label = name || email;
  const Tag = getTag(url);
  return (
    <Tag
      ref={props.ref}
      className={classNames(
        styles.wrap,
        hasAvatar && styles.withAvatar,
        availability === Availability.BUSY && styles.busy,
        availability === Availability.MAYBE && styles.maybe,
        (props.hoverable || Boolean(url)) && styles.hoverable,
        props.hovered && styles.hovered,
        props.className,
      )}
      {...(url && { href: url, target, rel: "noopener noreferrer" })}
      tabIndex={-1}
      onClick={props.onClick}
      onMouseEnter={props.onMouseEnter}
      onMouseLeave={props.onMouseLeave}
    >
      {hasAvatar && (
        <span className={styles.avatar} style={{ backgroundColor: props.avatarBorderColor }}>
          <Avatar size={24} email={email} login={login} monogram={label} />
          {decision && (
            <SvgIcon className={styles.decision} glyph={DECISION_GLYPHS[decision]} width={11} />
          )}
        </span>
      )}
      <span className={styles.name} title={hasTitle ? label : ""}>
        {label}
      </span>
      {props.extraInfo && <span className={styles.extraInfo}>{props.extraInfo}</span>}
      {props.superExtraInfo && (
        <span className={classNames(styles.extraInfo, styles.superExtraInfo)}>
          {props.superExtraInfo}
        </span>
      )}
      {onCloseClick && (
        // biome-ignore lint/a11y/noStaticElementInteractions: the field that holds the chips removes them by keys
        // biome-ignore lint/a11y/useKeyWithClickEvents: see above
        <span
          className={styles.close}
          // The focus stays in the field.
          onMouseDown={(event) => event.preventDefault()}
          onClick={(event) => {
            // The cross lies inside the link, so its click would also open the url. The event
            // still bubbles, so the chip's own onClick runs after this handler unless onCloseClick
            // stops it.
            if (url) {
              event.preventDefault();
            }
            onCloseClick(event);
          }}
        >
          <SvgIcon glyph={SvgIcon.GLYPHS.close} width={16} />
        </span>
      )}
      {props.children}
    </Tag>
  );
}
