/*
 * Warns of phishing and lets the reader delete the message or open a help link. Visibility comes
 * from the storage, while the button's disabled state is React state held one level above the
 * visible part. A click on the button goes either to the host's own callback or to the general
 * message action, and then disables the button. The bar does not hide itself; it waits for the
 * storage to change.
 */
import { type ComponentType, type MouseEvent, useContext, useState } from "react";
import { cnTheme } from "../../../kit/Theme/theme.ts";
import { classNames } from "../../../shared/classNames.ts";
import { ExternalsContext, MessageActionsContext, MessageDataContext } from "../../contexts.tsx";
import { PHISHING_METRIC_NODE } from "../../events.ts";
import { InfoLarge } from "../../glyphs/icons.tsx";
import type { ViewerPlugin } from "../../plugin.ts";
import { withReactiveStoragePlugin } from "../../ReactiveStorage.tsx";
import {
  Button,
  CapitalizedFirst,
  Container,
  ContentBlock,
  IconLink,
  Text,
  Title,
} from "./blocks/TouchMessageViewerBar.tsx";
import styles from "./PhishingMessageBar.module.css";
import { type BarState, Storage } from "./Storage.ts";
import { useMetrics } from "./useMetrics.ts";
import { useShow } from "./useShow.ts";

type Click = MouseEvent<HTMLElement>;

interface PhishingOptions {
  /** The message action that deletes when `onMessageDelete` is absent. */
  deleteAction?: string;
  /**
   * Replaces the message action entirely: when this is given, `deleteAction` is not used.
   */
  onMessageDelete?(mid: string, event: Click): void;
  onShow?(mid: string): void;
  /**
   * A notification beside the link's own behaviour: the help opens through its `href` unless the
   * callback prevents the event's default.
   */
  onInfoClick?(mid: string, event: Click): void;
}

export interface PhishingViewProps {
  className: string;
  isDisabled: boolean;
  onActionClick(event: Click): void;
  onInfoClick(event: Click): void;
}

/** Warns of a message that is after the reader's passwords or money. */
export class PhishingMessageBar implements ViewerPlugin {
  readonly name = "PhishingMessageBar";
  readonly storage = new Storage(({ messageData }) => messageData.isPhishing);
  readonly BarComponent = withReactiveStoragePlugin<BarState, PhishingMessageBar>(
    this,
    BarComponent,
  );
  /**
   * `ShownBar` draws whatever component this field holds, so another look can be put in without
   * touching the deletion logic.
   */
  readonly View: ComponentType<PhishingViewProps> = ComponentTouch;

  constructor(readonly options: PhishingOptions = {}) {}
}

interface BarProps {
  data: BarState;
  plugin: PhishingMessageBar;
}

/** The message goes away by the host's doing: until then its button must not ask again. */
function BarComponent({ data, plugin }: BarProps) {
  // Kept here and not in `ShownBar`, which unmounts whenever the bar is hidden. A bar that is
  // hidden and shown again while this component stays mounted still has its button disabled.
  const [isDisabled, setIsDisabled] = useState(false);
  const disable = () => setIsDisabled(true);
  return data.isVisible ? (
    <ShownBar plugin={plugin} isDisabled={isDisabled} disable={disable} />
  ) : null;
}

interface ShownBarProps {
  plugin: PhishingMessageBar;
  isDisabled: boolean;
  disable(): void;
}

function ShownBar({ plugin, isDisabled, disable }: ShownBarProps) {
  // The default covers an omitted or undefined `deleteAction`. The callbacks are taken out of the
  // object, so they are called without `options` as their `this`.
  const { deleteAction = "delete", onMessageDelete, onShow, onInfoClick } = plugin.options;
  const { mid } = useContext(MessageDataContext);
  const { onMessageActionClick } = useContext(MessageActionsContext);
  const log = useMetrics(PHISHING_METRIC_NODE);
  useShow(() => {
    log("show");
    onShow?.(mid);
  });

  const handleDelete = (event: Click) => {
    if (onMessageDelete) {
      onMessageDelete(mid, event);
    } else {
      // `currentTarget` is the element that the handler is attached to, not the inner text that
      // may have been hit. It has to be read while the event is being handled.
      onMessageActionClick({ id: deleteAction, node: event.currentTarget });
    }
    // Reached after either branch, but not if the callback throws: the button then stays usable.
    // Nothing here waits for the deletion to succeed.
    disable();
  };
  return (
    <plugin.View
      className="qa-MessageViewer-PhishingMessageBar"
      isDisabled={isDisabled}
      onActionClick={handleDelete}
      onInfoClick={(event) => onInfoClick?.(mid, event)}
    />
  );
}

/**
 * `handlers` gathers the remaining props, here `onActionClick` and `onInfoClick`.
 */
export function ComponentTouch({ className, isDisabled, ...handlers }: PhishingViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  // White on deep red by day and by night: the dark theme's red is a soft one.
  const classes = classNames(cnTheme({ color: "kw-light" }), className);
  return (
    <Container withTitle withDanger direction="vertical" className={classes}>
      <ContentBlock withLink className="qa-MessageViewer-Widget-Content">
        <Title color="inverse">{jsI18n("barPhishingTitleShort")}</Title>
        <Text color="inverse" noQaClass className="qa-MessageViewer-Widget-Message">
          {jsI18n("barPhishingTextShort")}
        </Text>
        <IconLink
          className="qa-MessageViewer-Widget-RightIcon"
          glyph={InfoLarge}
          iconSize={24}
          iconClass={styles.infoIcon}
          href={jsI18n("barPhishingHelp")}
          aria-label={jsI18n("barPhishingHelpLabel")}
          onClick={handlers.onInfoClick}
        />
      </ContentBlock>
      <Button
        size="m"
        className={styles.deleteButton}
        disabled={isDisabled}
        onClick={handlers.onActionClick}
      >
        <CapitalizedFirst>{jsI18n("barPhishingDelete")}</CapitalizedFirst>
      </Button>
    </Container>
  );
}
