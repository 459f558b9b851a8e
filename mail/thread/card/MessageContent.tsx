/*
 * Lays out the part of an expanded card below its head: the details, then attachments and body,
 * then the classifier and a quick reply. Message owns the open state and both refs, and measures
 * the two elements it gets back through them. The global isNewBody flag picks between two body
 * renderers, and the translator wrapper is drawn with the old one only.
 */
import "./Details.css";
import type { RefObject } from "react";
import { useContext } from "react";
import { cnTheme } from "../../kit/Theme/theme.ts";
import { classNames } from "../../shared/classNames.ts";
import { Attachments } from "../attachments/Attachments.tsx";
import { MessageDataContext, VisualContext } from "../contexts.ts";
import { NewBody } from "../newBody/NewBody.tsx";
import { Body } from "../oldBody/Body.tsx";
import { TranslatorWrapper } from "../oldBody/TranslatorWrapper.tsx";
import { QuickReply } from "../quickReply/QuickReply.tsx";
import { KW_DARK, KW_LIGHT } from "../themes.ts";
import { label } from "../ui/spoken.ts";
import { Classifier } from "./Classifier.tsx";
import { Fields } from "./Fields.tsx";
import { FolderField } from "./FolderField.tsx";
import { Labels } from "./Labels.tsx";
import type { MessageProps } from "./messageProps.ts";

interface MessageContentProps extends MessageProps {
  details: { id: string; isOpen: boolean };
  /**
   * Both refs belong to Message, which compares the heights behind them, so each has to stay on
   * its outer element.
   */
  contentRef: RefObject<HTMLDivElement | null>;
  detailsRef: RefObject<HTMLDivElement | null>;
  /**
   * Has to be called when a chip changes its text, because the details may then wrap differently
   * and need another height.
   */
  onZqbbleChanged(): void;
}

/** All that an expanded card shows below its head. */
export function MessageContent(props: MessageContentProps) {
  // A paddingBottom of 0 or undefined leaves the inline style out, so the stylesheet decides.
  const { mid, isDark, details, quickReply, paddingBottom } = props;
  return (
    <>
      {!globalThis.isNewBody && <TranslatorWrapper {...props} />}
      <div
        className={classNames("message-content", details.isOpen && "message-details__expanded")}
        style={{ paddingBottom: paddingBottom || undefined }}
        ref={props.contentRef}
      >
        <Details {...props} />
        <MessageBody {...props} />
        <Classifier {...props} />
        {quickReply && !props.isInteractive && (
          <QuickReply id={`js-qr-${mid}`} mid={mid} dark={isDark} {...quickReply} />
        )}
      </div>
    </>
  );
}

/**
 * Stays mounted while closed, so its height can be measured as soon as it opens and its chips keep
 * their state. The theme follows isDarkTheme and not isDark, so a mail that stays light in a dark
 * thread still has dark details.
 */
function Details(props: MessageContentProps) {
  const { mid, details, fields, isZqbbleSelectionDisabled, onZqbbleChanged } = props;
  const { isVoiceOverRunning } = useContext(VisualContext);
  const { toTitle, ccTitle, bccTitle } = Localizations;
  // What the three recipient lines have in common; cb leads back to the measurement in Message.
  const line = { mid, isZqbbleSelectionDisabled, cb: onZqbbleChanged };
  return (
    <div
      id={details.id}
      className={classNames("message-details", cnTheme(props.isDarkTheme ? KW_DARK : KW_LIGHT))}
      ref={props.detailsRef}
      aria-hidden={!details.isOpen}
      {...label(isVoiceOverRunning, "WEMU_ReactMessageDetails")}
    >
      <Fields {...line} name={toTitle} type="to" fields={fields.to} />
      <Fields {...line} name={ccTitle} type="cc" fields={fields.cc} />
      <Fields {...line} name={bccTitle} type="hidden" fields={fields.hidden} />
      <FolderField folderName={props.folderName} />
      <Labels mid={mid} labels={props.labels} fieldMaxWidth={props.fieldMaxWidth} />
    </div>
  );
}

function MessageBody(props: MessageContentProps) {
  // The default spares Attachments an undefined list while a message has none.
  const { mid, isDark, fields, attachments = [] } = props;
  const record = useContext(MessageDataContext);
  // For spam this is false, which React renders as nothing, so both branches below can use it
  // unchecked.
  const strip = !props.isSpam && (
    <Attachments
      mid={mid}
      attachments={attachments}
      attachmentsSize={props.attachmentsSize}
      attachmentsCount={props.attachmentsCount}
      isLoading={props.attachesIsLoading}
    />
  );
  // The new renderer gets the attachments as its child and no body text from here, while the old
  // one gets them as a sibling before it.
  if (globalThis.isNewBody) {
    return <NewBody isDark={isDark}>{strip}</NewBody>;
  }
  return (
    <>
      {strip}
      <Body
        mid={mid}
        // Cleaned when it is first read, so only here.
        body={record.bodyProcessed ?? ""}
        isDark={isDark}
        useSmartDarken={props.useSmartDarken}
        disableSmartDarken={props.disableSmartDarken}
        from={fields.from}
      />
    </>
  );
}
