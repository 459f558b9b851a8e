import { compose } from "../../../../mail/kit/core/modifiers.tsx";
import { Icon as Plain } from "../../../../mail/kit/Icon/Icon.tsx";
import * as glyphs from "./glyphs.tsx";

export { cnIcon } from "../../../../mail/kit/Icon/Icon.tsx";

/** The kit's icon with its everyday pictures. */
export const Icon = /* @__PURE__ */ compose(...Object.values(glyphs))(Plain);
