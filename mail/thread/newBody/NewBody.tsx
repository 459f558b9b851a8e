/*
 * Connects the thread's message to the viewer. The message and the VoiceOver state come from the
 * thread's contexts, are turned into the viewer's contexts, and the viewer's bars and body draw
 * from those, with the caller's children between them. Values that don't depend on the message are
 * constants of the module, and the others are memoized where a new object would cost work, so a
 * redraw for a new theme can leave the drawn body alone.
 */
import "./NewBody.css";
import "../pageGlobals.ts";
import { type ReactNode, useContext, useMemo } from "react";
import { cnTheme } from "../../kit/Theme/theme.ts";
import { classNames } from "../../shared/classNames.ts";
import { BarsRoot } from "../../viewer/BarsRoot.tsx";
import { MessageBody } from "../../viewer/MessageBody.tsx";
import { MessageContexts } from "../../viewer/MessageContexts.tsx";
import { RenderTimingsLoggerPlugin } from "../../viewer/plugins/RenderTimingsLoggerPlugin.ts";
import { jsI18n } from "../../viewer/texts/index.ts";
import type { ViewerSettings } from "../../viewer/types.ts";
import { useConstructor } from "../../viewer/useConstructor.ts";
import { MessageDataContext, VisualContext } from "../contexts.ts";
import { KW_DARK, KW_LIGHT } from "../themes.ts";
import { MessageRenderTimingsLogger } from "../timings.ts";
import { EXTERNALS } from "./externals.ts";
import { getMessageData } from "./messageData.ts";
import { PLUGINS } from "./plugins.ts";

/**
 * One object for all bodies, so its identity never changes between renders. The locale is read
 * once, when the module loads, and must be set in the page before that.
 */
const SETTINGS: ViewerSettings = {
  isIos: false,
  isTouch: true,
  isIntranet: false,
  locale: globalThis.locale ?? "",
  showTranslateBar: true,
  showImapDeletedBar: true,
};
const AVATARS = {};

/** What concerns the native application travels on the page's own bus. */
const EMIT_EVENT = () => {};

/** Shows an expanded card's body through the message viewer. */
export function NewBody({ isDark, children }: { isDark: boolean; children?: ReactNode }) {
  const message = useContext(MessageDataContext);
  const { isVoiceOverRunning } = useContext(VisualContext);
  const { mid } = message;
  // The logger lives as long as the `mid` stays the same, and the plugins with it: an updated text
  // of the same mail keeps both.
  const logger = useMemo(() => new MessageRenderTimingsLogger({ mid, isNewBody: true }), [mid]);
  // A new list would make new plugins.
  const plugins = useMemo(
    () => [...PLUGINS, () => new RenderTimingsLoggerPlugin(logger)],
    [logger],
  );
  // The start belongs to the first drawing. A later text of the same mail is reported from that
  // start too, which the tests rely on.
  useConstructor(() => logger.start());
  const theme = isDark ? KW_DARK : KW_LIGHT;
  // Stays the same object until the theme changes. With `isDark` true, `theme` is `KW_DARK` and
  // `inverseTheme` is `KW_LIGHT`.
  const displayOptions = useMemo(
    () => ({ isLoading: false, theme, inverseTheme: theme === KW_DARK ? KW_LIGHT : KW_DARK }),
    [theme],
  );

  // The label serves test automation only, so it is dropped while VoiceOver runs, where it could
  // be read out. The order of bars, children and body is checked by the tests.
  return (
    <MessageContexts
      emitEvent={EMIT_EVENT}
      jsI18n={jsI18n}
      plugins={plugins}
      settings={SETTINGS}
      externals={EXTERNALS}
      messageData={getMessageData(message, isDark)}
      displayOptions={displayOptions}
      avatars={AVATARS}
    >
      {/* biome-ignore lint/a11y/useAriaPropsSupportedByRole: test automation finds the body by it */}
      <div
        className={classNames("message-body-layout", cnTheme(theme))}
        aria-label={isVoiceOverRunning ? undefined : "WEMU_ReactMessageBody"}
      >
        <BarsRoot className="message-body-bars" />
        {children}
        <div
          className={classNames("message-body-wrapper", isDark && "message-body-wrapper_is-dark")}
        >
          <MessageBody className="message-body" />
        </div>
      </div>
    </MessageContexts>
  );
}
