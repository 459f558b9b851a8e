/*
 * Draws one entry of the services bar as a link that holds a picture or initials, and then the
 * title. With an address the browser follows the link and `onClick` only goes along with it;
 * without one the same element acts as a button, for the mouse and the keyboard. The theme comes
 * from the header's context, so an entry drawn outside that provider throws.
 */
import type { MouseEvent, Ref } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";
import { pressByKey } from "../../kit/pressByKey.ts";
import { useKWHeader } from "./context.ts";
import { getInitials } from "./getInitials.ts";
import { KWHeaderIcon } from "./KWHeaderIcon.tsx";

const cnService = cn("KWHeaderService");

interface KWHeaderServiceProps {
  title: string;
  /** Names the picture; initials stand where there is none. */
  icon?: string | undefined;
  /** Without an address it acts in the page. */
  href?: string | undefined;
  isInNewTab?: boolean;
  isActive?: boolean;
  className: string;
  onClick: () => void;
  ref?: Ref<HTMLAnchorElement>;
}

export function KWHeaderService({
  title,
  icon,
  href,
  isInNewTab = false,
  isActive = false,
  className,
  onClick,
  ref,
}: KWHeaderServiceProps) {
  const { theme } = useKWHeader();
  // The browser gives an `a` without an address neither focus nor a role, so both are added here.
  // With an address this is `false`, and spreading that adds nothing.
  const asButton = href === undefined && {
    role: "button",
    tabIndex: 0,
    onKeyDown: pressByKey,
  };
  const handleClick = (event: MouseEvent) => {
    if (href === undefined) {
      // The server's markup may have an address here.
      event.preventDefault();
    }
    onClick();
  };
  return (
    <a
      {...asButton}
      ref={ref}
      className={cnService({ theme, active: isActive }, [className])}
      href={href}
      target={isInNewTab ? "_blank" : undefined}
      rel="noopener noreferrer"
      onClick={handleClick}
    >
      <span className={cnService("Icon")}>
        {icon ? (
          <KWHeaderIcon name={icon} />
        ) : (
          <span className="KWHeaderServiceStub">{getInitials(title)}</span>
        )}
      </span>
      <span className={cnService("Text")}>{title}</span>
    </a>
  );
}
