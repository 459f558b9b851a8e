/*
 * Provides the parts of the touch bars under the same names as the desktop set, so that a bar
 * picks its look by the module it imports from. The texts are drawn by the kit's `Text`, through
 * presets that are handed to `createBlocks`.
 */
import { compose, composeU } from "../../../../kit/core/modifiers.tsx";
import { Text as KitText, type TextProps } from "../../../../kit/Text/Text.tsx";
import { withTypographyBodyLongM } from "../../../../kit/Text/typography/bodyLong.ts";
import {
  withTypographyBodyShortL,
  withTypographyBodyShortM,
} from "../../../../kit/Text/typography/bodyShort.ts";
import { withTypographySubheaderM } from "../../../../kit/Text/typography/subheader.ts";
import { withWeightMedium } from "../../../../kit/Text/weights.tsx";
import { createBlocks } from "./createBlocks.tsx";
import styles from "./TouchMessageViewerBar.module.css";

/**
 * A text has one typography at a time, hence the union; the weight is added separately and
 * combines with each of them.
 */
export const TouchText = compose(
  composeU(
    withTypographyBodyLongM,
    withTypographySubheaderM,
    withTypographyBodyShortL,
    withTypographyBodyShortM,
  ),
  withWeightMedium,
)(KitText);

export const {
  Container,
  Icon,
  Text,
  Title,
  Button,
  CloseButton,
  IconLink,
  ContentBlock,
  CapitalizedFirst,
  List,
  ListItem,
} = createBlocks(styles, {
  // The props follow the presets, so a bar can still ask for another typography.
  Text: (props: TextProps) => <TouchText as="div" typography="body-short-m" {...props} />,
  Title: (props: TextProps) => (
    <TouchText as="div" weight="medium" typography="body-short-l" {...props} />
  ),
  // Drawn as `li` because `List` renders a `ul` around it.
  ListItem: (props: TextProps) => <TouchText as="li" typography="body-short-m" {...props} />,
});
