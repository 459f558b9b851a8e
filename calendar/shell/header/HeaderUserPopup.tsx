/*
 * Draws the popup under the user's name: the accounts to switch to, a link to add another, then
 * profile, help and sign-out. The addresses and accounts come from the configuration; whether the
 * popup is open, where it hangs and what an outside click does are up to its owner. The account
 * links carry a return address, so that the service they lead to knows where to send the user
 * back.
 */
import { Avatar } from "../../common/people/Avatar.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornMenu, VornPopup, type VornPopupProps } from "../../kit/wrappers/index.ts";
import styles from "./HeaderUserPopup.module.css";

export type HeaderUserPopupProps = Pick<VornPopupProps, "visible" | "anchor" | "onOutsideClick">;

/**
 * Returns a handler instead of counting at once, so it can be called while drawing and still count
 * only on the click.
 */
const count = (action: string) => () => AnalyticsCounter.sendImmediate(["Шапка", action]);

/** The accounts of this browser, and what the user can do with his own. */
export default function HeaderUserPopup(props: HeaderUserPopupProps) {
  const { idoraProfile, help, idoraLogout } = AppConfig.urls;
  return (
    <VornPopup
      {...props}
      autoclosable
      takesFocus
      cls="qa-HeaderUserPopup"
      directions={["bottom-right"]}
    >
      <div className={styles.wrap}>
        <HeaderUsersList />
        <VornMenu type="navigation" cls={styles.menu}>
          <VornMenu.Item url={idoraProfile} cls="qa-HeaderUserPopup_idora">
            {Localizer.get("header", "userPopupLink_idora")}
          </VornMenu.Item>
          <VornMenu.Item url={help} cls="qa-HeaderUserPopup_help" onClick={count("клик на помощь")}>
            {Localizer.get("header", "userPopupLink_help")}
          </VornMenu.Item>
          <VornMenu.Item url={idoraLogout} cls="qa-HeaderUserPopup_signOut">
            {Localizer.get("header", "userPopupAction_logout")}
          </VornMenu.Item>
        </VornMenu>
      </div>
    </VornPopup>
  );
}

/** The address has a query already. */
const addQuery = (address: string | undefined, query: Record<string, string>) =>
  `${address}&${toSearch(query).slice(1)}`;

/**
 * Accounts may be missing from the configuration, and then no account links are drawn. The link
 * that adds one depends on allowMoreAccounts alone.
 */
function HeaderUsersList() {
  const { urls, user } = AppConfig;
  // Only the origin is passed on, without the path or query of the page now open. For uid "5" the
  // account link ends in the uid and this retpath, joined to the configured query by "&" in place
  // of the search string's first character.
  const retpath = window.location.origin;
  return (
    <div className={`${styles.users} qa-HeaderUserPopup_users`}>
      {user.accounts?.map(({ uid, email, login, displayName }) => (
        <a
          key={uid}
          className={styles.user}
          href={addQuery(urls.idoraChange, { uid, retpath })}
          onClick={count("выбор другого пользователя")}
        >
          <Avatar size={28} uid={uid} email={email} login={login} monogram={displayName} />
          <span className={styles.name}>{displayName}</span>
        </a>
      ))}
      {user.allowMoreAccounts && (
        <a
          className={`${styles.user} qa-HeaderUserPopup_users_addUser`}
          href={addQuery(urls.idoraAddUser, { retpath })}
          onClick={count("добавить пользователя")}
        >
          <span className={styles.add}>
            <SvgIcon glyph={SvgIcon.GLYPHS.add} width={16} height={16} />
          </span>
          <span className={styles.name}>{Localizer.get("header", "userPopupAddUser")}</span>
        </a>
      )}
    </div>
  );
}
