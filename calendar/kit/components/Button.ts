import * as kit from "../../../mail/kit/Button/index.ts";
import { compose } from "../../../mail/kit/core/modifiers.tsx";

export { cnButton } from "../../../mail/kit/Button/index.ts";

/** The kit's button in every look that its sheet knows. */
export const Button = /* @__PURE__ */ compose(
  kit.withBaseline,
  kit.withPinBrickBrick,
  kit.withPinBrickCircle,
  kit.withPinBrickClear,
  kit.withPinBrickRound,
  kit.withPinCircleBrick,
  kit.withPinCircleCircle,
  kit.withPinCircleClear,
  kit.withPinClearBrick,
  kit.withPinClearCircle,
  kit.withPinClearClear,
  kit.withPinClearRound,
  kit.withPinRoundBrick,
  kit.withPinRoundClear,
  kit.withSizeL,
  kit.withSizeM,
  kit.withSizeS,
  kit.withThemeAction,
  kit.withThemeClear,
  kit.withThemeLink,
  kit.withThemeNormal,
  kit.withThemePseudo,
  kit.withThemeRaised,
  kit.withThemeWebSearch,
  kit.withTypeLink,
  kit.withTypeSubmit,
  kit.withWidthAuto,
  kit.withWidthMax,
  kit.withViewAction,
  kit.withViewClear,
  kit.withViewDefault,
  kit.withViewLink,
  kit.withViewPseudo,
  kit.withViewRaised,
)(kit.Button);
