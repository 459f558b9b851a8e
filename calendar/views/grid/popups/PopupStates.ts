import type { VornPopupProps } from "../../../kit/wrappers/index.ts";

export type PopupName = "todos" | "preview";

export type PopupPlace = Pick<VornPopupProps, "anchor" | "directions" | "position" | "target">;

/** What the click on a grid item says of the popup that it opens. */
export interface OpenParams {
  /** Whose popup it is: the day's time, the event's uuid. */
  id: number | string;
  /** Where it stands. */
  target: PopupPlace;
  onClose?: () => void;
  timestamp?: number;
}

export interface PopupState {
  params: OpenParams | null;
  isVisible: boolean;
}

const CLOSED: PopupState = { params: null, isVisible: false };
/** Until the popup has faded out. */
const HIDING_TIME = 100;

/** The two popups of a grid, of which one at most is open. */
export class PopupStates {
  private states: Readonly<Record<PopupName, PopupState>> = { todos: CLOSED, preview: CLOSED };
  private readonly removals: Partial<Record<PopupName, ReturnType<typeof setTimeout>>> = {};
  private readonly listeners = new Set<() => void>();
  /** The click that opened a popup is still on its way, and is no click outside it. */
  private isOpening = false;

  readonly getAll = () => this.states;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  /** Also while it fades out. */
  isOpen(name: PopupName): boolean {
    return this.states[name].params !== null;
  }

  /** A second call for the same item closes its popup. */
  open(name: PopupName, params: OpenParams): void {
    const last = this.states[name];
    if (last.params?.id === params.id) {
      this.close(name);
      return;
    }
    this.close(name === "todos" ? "preview" : "todos");
    clearTimeout(this.removals[name]);
    this.isOpening = true;
    setTimeout(() => {
      this.isOpening = false;
    });
    this.set(name, { params, isVisible: true });
    if (last.isVisible) {
      last.params?.onClose?.();
    }
  }

  /** With an id, only if the popup is that item's. */
  close(name: PopupName, id?: OpenParams["id"]): void {
    const { params, isVisible } = this.states[name];
    if (this.isOpening || !isVisible || (id !== undefined && id !== params?.id)) {
      return;
    }
    this.set(name, { params, isVisible: false });
    this.removals[name] = setTimeout(() => this.set(name, CLOSED), HIDING_TIME);
    params?.onClose?.();
  }

  private set(name: PopupName, state: PopupState): void {
    this.states = { ...this.states, [name]: state };
    for (const listener of this.listeners) {
      listener();
    }
  }
}
