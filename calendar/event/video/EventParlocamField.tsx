/*
 * Draws the form row that adds or withdraws a Parlocam meeting, and draws nothing when the domain
 * has the service switched off or the form already has a link. Its state lives in two form fields,
 * one for whether to add a link and one for outside access. Until the first is set there is a
 * button that sets it; afterwards `Environment.isCorp` decides between a choice of access and a
 * plain confirmation.
 */
import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { Closer } from "../../common/controls/Closer.tsx";
import { hasParlocamLinkSelector } from "../../core/eventForm/selectors.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, VornIcon } from "../../kit/wrappers/index.ts";
import { AccessSwitcher } from "../controls/AccessSwitcher.tsx";
import type { FieldProps } from "../fields/fieldProps.ts";
import { useFieldValue } from "../fields/useFieldValue.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import styles from "./EventParlocamField.module.css";

/** Adds a video meeting where there is one service only. */
export function EventParlocamField(field: FieldProps) {
  const hasLink = useSelector(hasParlocamLinkSelector(field.form));
  const [isAdded, setAdded] = useFieldValue(field, "addParlocamLink");
  const [value, onChange] = useFieldValue(field, "parlocamAllowExternal");
  // The hooks above must run on each render, so this return has to stay below them.
  if (!AppConfig.domainConfig.enableParlocam || hasLink) {
    return null;
  }
  // Withdraws only `addParlocamLink`; nothing here resets `parlocamAllowExternal`.
  const closer = <Closer onClick={() => setAdded(false)} />;

  let content: ReactNode;
  if (!isAdded) {
    content = (
      <VornButton onClick={() => setAdded(true)}>
        <VornIcon>
          <SvgIcon glyph={SvgIcon.GLYPHS.parlocam} width={16} height={16} />
        </VornIcon>
        {Localizer.get("event", "parlocam_addVideoMeeting")}
      </VornButton>
    );
  } else if (Environment.isCorp) {
    content = (
      <div className={styles.line}>
        <AccessSwitcher
          input={{ value, onChange }}
          unrestrictedText={Localizer.get("event", "parlocam_allowExternal_true")}
          restrictedText={Localizer.get("event", "parlocam_allowExternal_false")}
        />
        {closer}
      </div>
    );
  } else {
    // There is no choice of access here, and inside the Parlocam app no closer either, so this row
    // can't withdraw the meeting there.
    content = (
      <div className={`${styles.line} qa-ParlocamField`}>
        <SvgIcon glyph={SvgIcon.GLYPHS.accept} width={16} height={16} />
        {Localizer.get("event", "parlocam_linkWillBeAdded")}
        {!Environment.isParlocamApp && closer}
      </div>
    );
  }
  return (
    <EventFormField label={Localizer.get("event", "parlocam_title")}>{content}</EventFormField>
  );
}
