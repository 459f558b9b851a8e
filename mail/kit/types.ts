import type { Options, VirtualElement } from "@popperjs/core";
import type { HTMLAttributes, ReactElement, ReactNode, Ref, RefObject } from "react";
import type { Direction } from "./Popup/directions.ts";

export type { Direction } from "./Popup/directions.ts";
export type { ThemePreset } from "./Theme/theme.ts";

export type ElementRef = RefObject<Element | null>;
export type AnchorRef = RefObject<Element | VirtualElement | null>;
export type CloseSource = "esc" | "click";
export type CloseStrategy = "pressdown" | "pressup";
export type CloseHandler = (event: KeyboardEvent | MouseEvent, source: CloseSource) => void;

/** What an open overlay tells the page's stack of overlays. */
export interface OverlayOptions {
  onClose?: CloseHandler | undefined;
  /** A press inside these closes nothing. */
  refs: readonly AnchorRef[];
  closeStrategy: CloseStrategy;
}

/** "inplace" draws where the overlay stands; nothing given means the document's body. */
export type PortalScope = "inplace" | ElementRef;

/** A step of the positioning library; one that has the name of another changes it. */
export type PositioningStep = Options["modifiers"][number];

/** How a popup stands beside its anchor. */
export interface AnchorProps {
  anchor?: AnchorRef | undefined;
  /** The first is preferred, the others are tried in their order. */
  direction?: Direction | readonly Direction[] | undefined;
  /** Pixels between anchor and popup. */
  mainOffset?: number | undefined;
  /** Pixels along the anchor's edge. */
  secondaryOffset?: number | undefined;
  tailOffset?: number | undefined;
  /** Pixels to keep free at the boundary before another direction is tried. */
  viewportOffset?: number | undefined;
  boundary?: ElementRef | readonly ElementRef[] | undefined;
  modifiers?: readonly PositioningStep[] | undefined;
  /** Stay where placed while the page scrolls. */
  motionless?: boolean | undefined;
}

export interface PopupProps
  extends AnchorProps,
    Omit<HTMLAttributes<HTMLDivElement>, "children" | "className"> {
  className?: string | undefined;
  visible?: boolean | undefined;
  keepMounted?: boolean | undefined;
  scope?: PortalScope | undefined;
  zIndex?: number | undefined;
  hasTail?: boolean | undefined;
  tailSize?: number | undefined;
  tailRef?: Ref<HTMLDivElement> | undefined;
  addonBefore?: ReactNode;
  addonAfter?: ReactNode;
  children?: ReactNode | ((parts: { tailRef: Ref<HTMLDivElement> | undefined }) => ReactNode);
  onClose?: CloseHandler | undefined;
  innerRef?: Ref<HTMLDivElement> | undefined;
  unstable_essentialRefs?: readonly AnchorRef[] | undefined;
  /** Draws something in the tail's place; gets the tail whatever `hasTail` says. */
  unstable_onRenderTail?: ((tail: ReactElement) => ReactNode) | undefined;
  target?: "anchor" | undefined;
  theme?: "normal" | "clear" | undefined;
  view?: "default" | undefined;
  nonvisual?: boolean | undefined;
}

/** One row of a menu. */
export interface MenuItemNode {
  value?: unknown;
  content?: ReactNode;
  disabled?: boolean | undefined;
  id?: string | undefined;
  unsafe_props?: Readonly<Record<string, unknown>> | undefined;
}

export interface MenuGroupNode {
  title?: ReactNode;
  items: readonly MenuNode[];
  unsafe_props?: Readonly<Record<string, unknown>> | undefined;
}

/** A node with `items` is a group. */
export type MenuNode = MenuItemNode | MenuGroupNode;
