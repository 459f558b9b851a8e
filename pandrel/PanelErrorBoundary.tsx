import { Component, type ReactNode } from "react";

interface Props {
  onError(): void;
  children: ReactNode;
}

/** Takes away a panel that can't be drawn and tells of it. */
export class PanelErrorBoundary extends Component<Props, { isBroken: boolean }> {
  override state = { isBroken: false };

  static getDerivedStateFromError() {
    return { isBroken: true };
  }

  private isReported = false;

  override componentDidCatch(): void {
    // One drawing can fail at several places.
    if (!this.isReported) {
      this.isReported = true;
      this.props.onError();
    }
  }

  override render(): ReactNode {
    return this.state.isBroken ? null : this.props.children;
  }
}
