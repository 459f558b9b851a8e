/*
 * Binds the kit's tooltip to the viewer: fixed size and view, the theme from the display options,
 * and a delay before it shows. Built once at module level, the component keeps its type, and so
 * its timer, between renders.
 */
import { useContext } from "react";
import { compose } from "../../../../kit/core/modifiers.tsx";
import { cnTheme } from "../../../../kit/Theme/theme.ts";
import {
  Tooltip as KitTooltip,
  type TooltipProps,
  withSizeS,
  withViewDefault,
} from "../../../../kit/Tooltip/index.ts";
import { DisplayOptionsContext } from "../../../contexts.tsx";
import { DEFAULT_THEME } from "../../../defaults.ts";
import { withDelayedVisiblity } from "./withDelayedVisiblity.tsx";

const DelayedTooltip = withDelayedVisiblity(compose(withViewDefault, withSizeS)(KitTooltip));

/** The viewer's tooltip: in the message's theme, and gone from the page while hidden. */
export function Tooltip(props: TooltipProps & { delay?: number }) {
  const { theme = DEFAULT_THEME } = useContext(DisplayOptionsContext);
  // The caller's props come last and override the defaults above them, direction and className
  // included.
  return (
    <DelayedTooltip
      className={cnTheme(theme)}
      state="warning"
      size="s"
      view="default"
      keepMounted={false}
      direction="top"
      {...props}
    />
  );
}
