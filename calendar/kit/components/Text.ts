/*
 * Composes the plain text component with whatever the typography and weight modules export. An
 * export added to one of them therefore arrives here by itself, and has to be a modifier that
 * `compose` accepts.
 */
import { compose } from "../../../mail/kit/core/modifiers.tsx";
import { Text as Plain } from "../../../mail/kit/Text/Text.tsx";
import * as bodyLong from "../../../mail/kit/Text/typography/bodyLong.ts";
import * as bodyShort from "../../../mail/kit/Text/typography/bodyShort.ts";
import * as caption from "../../../mail/kit/Text/typography/caption.ts";
import * as control from "../../../mail/kit/Text/typography/control.ts";
import * as display from "../../../mail/kit/Text/typography/display.ts";
import * as headline from "../../../mail/kit/Text/typography/headline.ts";
import * as overline from "../../../mail/kit/Text/typography/overline.ts";
import * as subheader from "../../../mail/kit/Text/typography/subheader.ts";
import * as weights from "../../../mail/kit/Text/weights.tsx";

export { cnText } from "../../../mail/kit/Text/Text.tsx";

/**
 * Each namespace becomes an array of its exports, and `flatMap` joins these into one flat list,
 * those of `display` first and those of `control` last. Types do not exist at run time, so they
 * are not among them.
 */
const typographies = [
  display,
  headline,
  subheader,
  bodyShort,
  bodyLong,
  caption,
  overline,
  control,
].flatMap((sizes) => Object.values(sizes));

/** The kit's text in all its sizes and weights. */
export const Text = /* @__PURE__ */ compose(...typographies, ...Object.values(weights))(Plain);
