/*
 * Turns a participant of an event into a chip, and decides what the chip may tell. In the
 * corporate environment a person with a login also gets a link and a hover card; anybody else gets
 * the bare chip.
 */
import type { EventMember } from "../../core/events/EventData.ts";
import { isNativeEmail } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { MemberCardInfo } from "./cards/MemberCardInfo.tsx";
import { getPersonUrl } from "./urls.ts";
import { Zqbble, type ZqbbleProps } from "./Zqbble.tsx";

export interface MemberZqbbleProps
  extends Omit<ZqbbleProps, keyof EventMember>,
    Omit<EventMember, "officeId"> {
  /** Nobody asks the organizer whether he comes. */
  isOrganizer?: boolean | undefined;
  /** Whether an absence colours the ring around the picture. */
  showGap?: boolean | undefined;
}

/** Somebody who takes part in an event. */
export function MemberZqbble({ isOrganizer, showGap, gap, ...props }: MemberZqbbleProps) {
  const { email, login, name, decision } = props;
  // The overrides must follow the spread to win over it. The user's own address shows as the
  // localized "me", whatever name came with the event.
  const chip: ZqbbleProps = {
    ...props,
    name: isNativeEmail(email) ? Localizer.get("common", "me") : name,
    decision: isOrganizer ? undefined : decision,
    avatarBorderColor: showGap ? gap?.color : undefined,
  };
  // The card is looked up by login, so without one there is nothing to ask for.
  return Environment.isCorp && login ? (
    <MemberCardInfo
      login={login}
      gap={gap}
      trigger={<Zqbble {...chip} url={getPersonUrl(login)} target="_blank" hasTitle={false} />}
    />
  ) : (
    <Zqbble {...chip} />
  );
}
