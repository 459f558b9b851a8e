import type { CSSProperties, MouseEvent, ReactNode, RefObject } from "react";
import type { MixProps } from "../core/entity.ts";
import type { PossibleArea } from "../placement/areas.ts";
import type { Direction } from "../placement/directions.ts";
import type { Point } from "../placement/place.ts";

/** An element, or what gives it once it is asked for. */
export type ElementSource = Element | RefObject<Element | null> | (() => Element | null) | null;

/** What all blocks above the page share. */
export interface LayerProps extends MixProps {
  visible?: boolean;
  /** Escape and clicks outside are reported. */
  autoclosable?: boolean;
  onOutsideClick?: (event: globalThis.MouseEvent | KeyboardEvent) => void;
  /** Layers of a higher group lie above all of a lower one; 0 means the group of the layer around. */
  zIndexGroupLevel?: number;
  /** Where the layer is drawn; the page's body when nothing is given. */
  scope?: ElementSource;
  style?: CSSProperties;
  /** Drawn once the layer is shown, and kept from then on. */
  children?: ReactNode;
}

export interface Popup2Props extends LayerProps {
  target?: "anchor" | "position";
  anchor?: ElementSource;
  /** In pixels of the document. */
  position?: Point;
  /** In order of preference; names that are no directions are passed over. */
  directions?: readonly (Direction | (string & {}))[];
  /** Taken when no direction shows any part of the popup. */
  direction?: Direction;
  mainOffset?: number;
  secondaryOffset?: number;
  viewportOffset?: number;
  hasTail?: boolean;
  tailSize?: number;
  tailOffset?: number;
  /** Hide while the anchor is scrolled out of the list it stands in. */
  hiding?: boolean;
  /** Stay in place while the page scrolls or changes its size. */
  motionless?: boolean;
  /** Opened by the keyboard, it takes the focus: for what holds controls of its own. */
  takesFocus?: boolean;
  /** Draw the content before it is shown. */
  isPrepared?: boolean;
  /** Gets the room that each direction offers, at every placement. */
  calcPossible?: (areas: PossibleArea[]) => void;
  theme?: "normal" | "clear";
  view?: "classic" | "default";
  /** Colours of the view "default". */
  tone?: "default" | "dark" | "grey" | "red";
  onMouseOver?: (event: MouseEvent<HTMLElement>) => void;
  onMouseLeave?: (event: MouseEvent<HTMLElement>) => void;
}
