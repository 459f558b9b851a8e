import { MemberCardInfo } from "../../common/people/cards/MemberCardInfo.tsx";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import { NewYear } from "../../libs/greeting/NewYear.tsx";

export default function Greeting() {
  return <NewYear isProd={Environment.isProd} lang={Session.locale} PersonCard={MemberCardInfo} />;
}
