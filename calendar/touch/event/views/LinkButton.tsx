/*
 * Draws a full-width button that is a real link to `url` in a new tab, with an icon before its
 * text. On a click the event and an address go to `leaveThroughHost` first, and only then does the
 * caller's own handler run.
 */
import { SvgIcon, type SvgIconProps } from "../../../core/ui/SvgIcon.tsx";
import { VornButton, type VornButtonProps, VornIcon } from "../../../kit/wrappers/index.ts";
import { leaveThroughHost } from "../../leaveThroughHost.ts";

interface LinkButtonProps extends Pick<SvgIconProps, "glyph"> {
  url: string;
  /** Where the host is sent instead. */
  hostUrl?: string;
  text: string;
  theme?: VornButtonProps["theme"];
  iconSize?: number;
  onClick?: () => void;
}

/** Leads to another service. */
export const LinkButton = (props: LinkButtonProps) => (
  <VornButton
    type="link"
    size="n"
    view="default"
    tone="default"
    width="max"
    theme={props.theme ?? "normal"}
    url={props.url}
    target="_blank"
    rel="noopener noreferrer"
    onClick={(event) => {
      // The host gets `hostUrl` when there is one, such as a `mailto:` address, and otherwise the
      // same `url` as the link.
      leaveThroughHost(event, props.hostUrl ?? props.url);
      props.onClick?.();
    }}
  >
    <VornIcon>
      <SvgIcon glyph={props.glyph} width={props.iconSize ?? 16} height={props.iconSize ?? 16} />
    </VornIcon>
    {props.text}
  </VornButton>
);
