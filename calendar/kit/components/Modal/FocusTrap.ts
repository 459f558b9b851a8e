import { FocusTrapManager } from "./FocusTrapManager.ts";

interface FocusTrapOptions {
  /** Whether the focus goes inside when the trap is activated. */
  autoFocus: boolean;
}

/** Stands beside the trap so that Tab has somewhere to go, instead of leaving the page. */
function createGuard(tabIndex: number): HTMLElement {
  const guard = document.createElement("span");
  guard.tabIndex = tabIndex;
  guard.setAttribute("aria-hidden", "true");
  guard.dataset.focusTrapGuard = "true";
  Object.assign(guard.style, {
    position: "fixed",
    top: "1px",
    left: "1px",
    width: "1px",
    height: "0",
    padding: "0",
    overflow: "hidden",
  });
  return guard;
}

/** While it is active, the focus stays inside its scope. */
export class FocusTrap {
  private readonly manager = FocusTrapManager.getInstance();
  private guards: readonly HTMLElement[] = [];
  private active = false;

  constructor(
    private readonly scope: HTMLElement,
    private options: FocusTrapOptions,
  ) {}

  getScope(): HTMLElement {
    return this.scope;
  }

  getOptions(): FocusTrapOptions {
    return this.options;
  }

  setOptions(options: FocusTrapOptions): void {
    this.options = options;
  }

  activate(): void {
    if (this.active) {
      return;
    }
    this.active = true;
    const [before, after] = [createGuard(1), createGuard(0)];
    this.scope.before(before);
    this.scope.after(after);
    this.guards = [before, after];
    this.manager.activate(this);
  }

  deactivate(): void {
    if (!this.active) {
      return;
    }
    this.active = false;
    for (const guard of this.guards) {
      guard.remove();
    }
    this.manager.deactivate(this);
  }
}
