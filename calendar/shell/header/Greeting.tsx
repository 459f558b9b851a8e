import {
  MemberCardInfo,
  type MemberCardInfoProps,
} from "../../common/people/cards/MemberCardInfo.tsx";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import { cnNewYear } from "../../libs/greeting/cnNewYear.ts";
import { NewYear } from "../../libs/greeting/NewYear.tsx";

export default function Greeting() {
  return <NewYear isProd={Environment.isProd} lang={Session.locale} PersonCard={PersonCard} />;
}

const findDialog = () => document.querySelector(`.${cnNewYear("Viewer")}`);

/** Drawn in the dialog, which would cover a card outside and close when that is clicked. */
const PersonCard = (props: MemberCardInfoProps) => <MemberCardInfo {...props} scope={findDialog} />;
