/*
 * Builds a set of bar parts from a stylesheet and three text elements, so that the desktop and
 * touch sets share their structure and differ in looks. A part joins the class from the stylesheet
 * with the caller's class and, in many cases, a fixed `qa-` name, then passes the remaining props
 * to its element. The two sets are created once, as their modules load, which keeps the identity
 * of the components stable between renders.
 */
import type { ComponentProps, ElementType } from "react";
import type { ButtonProps } from "../../../../kit/Button/index.ts";
import { useForkRef } from "../../../../kit/core/refs.ts";
import type { TextProps } from "../../../../kit/Text/index.ts";
import { classNames } from "../../../../shared/classNames.ts";
import { useFollowUp } from "../../../../shared/useFollowUp.ts";
import { GlyphIcon } from "../../../glyphs/GlyphIcon.tsx";
import { Close } from "../../../glyphs/icons.tsx";
import { Button } from "./Button.tsx";
import { IconButton, type IconButtonProps, IconLink } from "./IconButton.tsx";

interface ContainerProps extends ComponentProps<"div"> {
  withTitle?: boolean;
  withDanger?: boolean;
  /**
   * The value is also the name of the class that is looked up in the stylesheet.
   */
  direction?: "vertical";
}

interface ContentBlockProps extends ComponentProps<"div"> {
  withLink?: boolean;
  direction?: "horizontal";
}

interface IconProps extends ComponentProps<typeof GlyphIcon> {
  isAligned?: boolean;
}

/**
 * The glyph and the class belong to the set, so a bar can supply only the label, the state and the
 * handler.
 */
type CloseButtonProps = Pick<IconButtonProps, "aria-label" | "disabled" | "onClick">;

interface BarTextProps extends TextProps {
  /** Leaves out the names that test automation finds texts by. */
  noQaClass?: boolean;
}

/** What draws the texts of a set. */
interface TextElements {
  Text: ElementType;
  Title: ElementType;
  ListItem: ElementType;
}

/**
 * The parts that bars are built of. A form that a set's stylesheet doesn't know, such as a column
 * on desktop, adds no class there.
 */
export function createBlocks(
  styles: Readonly<Record<string, string>>,
  { Text, Title, ListItem }: TextElements,
) {
  return {
    // The flags are taken out of `rest`, since they choose classes and mean nothing to a `div`.
    // `ref` is taken out because the element has to serve two of them.
    Container({ withTitle, withDanger, direction, className, ref, ...rest }: ContainerProps) {
      const followUp = useFollowUp();
      const classes = classNames(
        styles.wrapper,
        className,
        "qa-MessageViewer-Widget",
        withTitle && styles.withTitle,
        withDanger && styles.danger,
        direction && styles[direction],
      );
      // `useForkRef` joins the follow-up's ref with the caller's; passing just one of them would
      // cut off the other. The joined ref and the classes stand after `rest`, so that they take
      // effect.
      return <div {...rest} ref={useForkRef(followUp, ref)} className={classes} />;
    },

    Icon({ isAligned, className, ...rest }: IconProps) {
      const classes = classNames(
        styles.icon,
        className,
        "qa-MessageViewer-Widget-Icon",
        isAligned && styles.alignedIcon,
      );
      return <GlyphIcon {...rest} className={classes} />;
    },

    // A bar whose title and text together form the content sets `noQaClass` and places the two
    // names itself, as the desktop phishing bar does.
    Text({ noQaClass, className, ...rest }: BarTextProps) {
      const classes = classNames(
        styles.message,
        !noQaClass && "qa-MessageViewer-Widget-Message qa-MessageViewer-Widget-Content",
        className,
      );
      // This `Text` is the element passed to `createBlocks`. A method of an object literal creates
      // no variable of its own name, so the part doesn't render itself; the same holds for `Title`
      // and `ListItem`.
      return <Text {...rest} className={classes} />;
    },

    Title({ className, ...rest }: TextProps) {
      const classes = classNames(styles.title, "qa-MessageViewer-Widget-Title", className);
      return <Title {...rest} className={classes} />;
    },

    Button({ className, ...rest }: ButtonProps) {
      const classes = classNames(styles.button, "qa-MessageViewer-Widget-Button", className);
      // The imported bar button, which supplies the default view and size when the caller names
      // none.
      return <Button {...rest} className={classes} />;
    },

    CloseButton(props: CloseButtonProps) {
      const classes = classNames(styles.close, "qa-MessageViewer-Widget-Close");
      // The glyph and the classes follow the props and can't be replaced from outside.
      return <IconButton {...props} glyph={Close} className={classes} />;
    },

    IconLink({ className, ...rest }: IconButtonProps) {
      // Refers to the imported link, not to this method.
      return <IconLink {...rest} className={classNames(styles.rightIcon, className)} />;
    },

    ContentBlock({ withLink, direction, className, ...rest }: ContentBlockProps) {
      // With `direction="horizontal"` the class is `styles.horizontal`; without a direction
      // nothing is looked up.
      const classes = classNames(
        styles.content,
        className,
        withLink && styles.withLink,
        direction && styles[direction],
      );
      return <div {...rest} className={classes} />;
    },

    CapitalizedFirst({ className, ...rest }: ComponentProps<"div">) {
      return <div {...rest} className={classNames(styles.capitalizeFirst, className)} />;
    },

    List({ className, ...rest }: ComponentProps<"ul">) {
      const classes = classNames(styles.list, "qa-MessageViewer-Widget-List", className);
      return <ul {...rest} className={classes} />;
    },

    ListItem({ className, ...rest }: TextProps) {
      const classes = classNames(styles.listElement, "qa-MessageViewer-Widget-ListEl", className);
      return <ListItem {...rest} className={classes} />;
    },
  };
}
