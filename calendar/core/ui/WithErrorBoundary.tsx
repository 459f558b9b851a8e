/*
 * Turns an error thrown while a wrapped React component renders into a fallback and a set of
 * reports. React calls getDerivedStateFromError first, so that the next render shows the fallback,
 * and then componentDidCatch, which clears the splash screen, logs the error in two places and
 * sends the fatal error message. Errors in event handlers or in promises outside of rendering
 * don't come through here.
 */
import {
  Component,
  type ComponentType,
  type ErrorInfo,
  type FunctionComponent,
  type ReactNode,
} from "react";
import { getDisplayName } from "../../../mail/kit/core/getDisplayName.ts";
import { sendFatalError } from "../bridge/messages.ts";
import { ErrorLogger } from "../monitoring/log/ErrorLogger.ts";
import { rum } from "../monitoring/rum.ts";
import { page } from "../runtime/page.ts";
import { ErrorMessage } from "./ErrorMessage.tsx";

export interface ErrorBoundaryOptions {
  /** What stands in the place of a broken screen; null for nothing. */
  fallback?: ReactNode;
}

class ErrorBoundary extends Component<ErrorBoundaryOptions & { children: ReactNode }> {
  /**
   * Nothing sets this back to false: a broken screen keeps its fallback until the boundary is
   * mounted anew.
   */
  override state = { isBroken: false };

  static getDerivedStateFromError() {
    return { isBroken: true };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo): void {
    if (page.splashScreen?.isExist()) {
      page.splashScreen.remove();
    }
    const { message, stack } = error;
    ErrorLogger.error("render", { message, stack, info: componentStack });
    rum.logError(
      {
        type: "render",
        level: rum.ERROR_LEVEL.ERROR,
        page: window.location.pathname,
        additional: { info: JSON.stringify(componentStack) },
      },
      error,
    );
    sendFatalError();
  }

  override render(): ReactNode {
    const { fallback, children } = this.props;
    if (!this.state.isBroken) {
      return children;
    }
    // Null must pass through as it is, since it asks for an empty place; undefined and other falsy
    // values get the message.
    return fallback || fallback === null ? fallback : <ErrorMessage />;
  }
}

/** A screen that breaks while it draws takes no other down with it. */
export const WithErrorBoundary =
  (options: ErrorBoundaryOptions = {}) =>
  <Props extends object>(Wrapped: ComponentType<Props>): FunctionComponent<Props> => {
    const Guarded = (props: Props) => (
      <ErrorBoundary {...options}>
        <Wrapped {...props} />
      </ErrorBoundary>
    );
    Guarded.displayName = `WithErrorBoundary(${getDisplayName(Wrapped)})`;
    return Guarded;
  };
