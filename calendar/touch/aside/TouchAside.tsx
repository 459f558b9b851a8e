/*
 * Draws the side menu: a backdrop and a panel with the user, the view mode, the menu items and,
 * depending on the environment, the version and a footer. The parent owns the open state; the
 * backdrop, the cross, a choice of mode and a choice of item all ask it to close through onClose.
 * The wrapper stays rendered while the menu is hidden, which lets the panel slide out before it is
 * removed.
 */
import { Closer } from "../../common/controls/Closer.tsx";
import { Avatar } from "../../common/people/Avatar.tsx";
import { styleSize } from "../../common/styleVariables.ts";
import { TransitionWrapper } from "../../common/TransitionWrapper.tsx";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Link, VornButton } from "../../kit/wrappers/index.ts";
import styles from "./TouchAside.module.css";
import animation from "./TouchAsideAnimate.module.css";
import { TouchAsideMenu } from "./TouchAsideMenu.tsx";
import { TouchViewModeSwitch } from "./TouchViewModeSwitch.tsx";

/**
 * Takes a path of words from the general to the particular, so that each level can put its own in
 * front.
 */
export type SendMetric = (...goal: string[]) => void;

export interface TouchAsideProps {
  visible: boolean;
  onClose(): void;
  sendMetric: SendMetric;
  /** Comes from the right edge, where the button is that opens it. */
  pullRight: boolean;
}

/** The side menu. */
export function TouchAside({ visible, onClose, pullRight, ...props }: TouchAsideProps) {
  // A sendMetric("Помощь") from the menu reaches the parent as "Боковое меню", "Помощь". The
  // function is new on each render, so a child that holds on to it keeps the one it was first
  // given.
  const sendMetric: SendMetric = (...goal) => props.sendMetric("Боковое меню", ...goal);
  return (
    <TransitionWrapper
      component="div"
      className={styles.wrap}
      transitionName={animation}
      transitionLeaveTimeout={styleSize("aside_toggleTransitionDuration")}
    >
      {visible && [
        // biome-ignore lint/a11y/noStaticElementInteractions: the cross does the same
        // biome-ignore lint/a11y/useKeyWithClickEvents: the cross does the same
        <div key="overlay" className={animation.overlay} onClick={onClose} />,
        <div
          key="panel"
          className={`${styles.panel} ${pullRight ? animation.pullRight : animation.panel}`}
        >
          <Closer className={styles.close} onClick={onClose} />
          <User />
          <div className={styles.viewSettings}>
            <div className={styles.title}>{Localizer.get("common", "mode")}</div>
            <TouchViewModeSwitch onChange={onClose} sendMetric={sendMetric} />
          </div>
          <TouchAsideMenu onItemSelect={onClose} sendMetric={sendMetric} />
          <Version />
          {!Environment.isMobileApp && <Footer sendMetric={sendMetric} />}
        </div>,
      ]}
    </TransitionWrapper>
  );
}

function User() {
  // Session is read directly and not through the store, so a change in it shows only at the next
  // render.
  const { uid, email, login, displayName } = Session;
  return (
    <div className={styles.user}>
      <span className={styles.ring}>
        <Avatar size={58} uid={uid} email={email} login={login} />
      </span>
      <div className={styles.names}>
        <div className={styles.name}>{displayName}</div>
        <div className={styles.email}>{email}</div>
      </div>
    </div>
  );
}

function Version() {
  const { version } = Session;
  // Nothing is drawn in production, nor where the session has no version.
  return Environment.isProd || !version ? null : (
    <div className={`${styles.version} qa-TouchAsideVersion`}>
      {Localizer.get("aside", "version", { version })}
    </div>
  );
}

/**
 * Both controls are links: the handlers only send the goal, and the address does the leaving.
 */
const Footer = ({ sendMetric }: { sendMetric: SendMetric }) => (
  <div className={styles.footer}>
    <VornButton
      size="n"
      view="default"
      tone="default"
      type="link"
      url={AppConfig.urls.idoraLogout}
      text={Localizer.get("aside", "logout")}
      onClick={() => sendMetric("Выход из аккаунта")}
    />
    <Link url="/?touch=0" onClick={() => sendMetric("Переход в полную версию")}>
      {Localizer.get("aside", "desktop")}
    </Link>
  </div>
);
