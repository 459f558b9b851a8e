/*
 * Makes the button that the bars share by adding views, sizes and the link type to the kit's
 * button.
 */
import {
  type ButtonProps,
  Button as KitButton,
  withSizeM,
  withSizeS,
  withTypeLink,
  withViewClear,
  withViewDefault,
  withViewLink,
  withViewPseudo,
  withViewRaised,
} from "../../../../kit/Button/index.ts";
import { compose, composeU } from "../../../../kit/core/modifiers.tsx";

const BarButton = compose(
  composeU(withViewDefault, withViewClear, withViewLink, withViewRaised, withViewPseudo),
  composeU(withSizeS, withSizeM),
  withTypeLink,
)(KitButton);

export function Button(props: ButtonProps) {
  // The caller's props come last, so a view or size given there wins over these two.
  return <BarButton view="default" size="s" {...props} />;
}
