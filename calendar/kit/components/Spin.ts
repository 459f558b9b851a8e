/*
 * Composes the kit's spinner with its five sizes, the centred position and the default view.
 */
import { compose } from "../../../mail/kit/core/modifiers.tsx";
import * as kit from "../../../mail/kit/Spin/Spin.tsx";

export { cnSpin } from "../../../mail/kit/Spin/Spin.tsx";

export const Spin = /* @__PURE__ */ compose(
  kit.withSizeL,
  kit.withSizeM,
  kit.withSizeS,
  kit.withSizeXS,
  kit.withSizeXXS,
  kit.withPositionCenter,
  kit.withViewDefault,
)(kit.Spin);
