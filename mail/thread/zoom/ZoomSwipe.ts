import { prefersStillness } from "../../shared/prefersStillness.ts";
import { getRoom, getSize, limit, type Point, type Size, setSize } from "./geometry.ts";
import { holdPlace, holdPlaceOnTurn } from "./holdPlace.ts";
import type { TouchHandler } from "./recogniseGestures.ts";
import { safeTranslate, setAllTransform } from "./transform.ts";
import { zoomByGestures } from "./zoomByGestures.ts";

export interface ZoomSwipeOptions {
  /** The box that scrolls and receives the gestures; it must be positioned. */
  container: HTMLElement;
  /** The content, held directly by the container. Without it there are gestures but no zoom. */
  zoomable?: HTMLElement;
  onZoom?: () => void;
  /** Move the content without a compositing layer of its own. */
  use2d?: boolean;
  beforeMeasure?: () => void;
  /** The content's size at scale 1. */
  measureContent?: () => Size;
  measureContainer?: () => Size;
  fitWidth?: boolean;
  fitHeight?: boolean;
  /** How far below the fitted size a pinch may go. */
  minZoom?: number;
  /** Spread the free space around content that is smaller than the container. */
  centerToContainer?: boolean;
  /** True leaves the container's size to the page. */
  useNativeContainerLayout?: boolean | ((expected: Size) => boolean);
  singleTap?: TouchHandler;
  onTap?: TouchHandler;
  /** Follows a drag that starts at a fully scrolled edge; 0 when it ends. */
  peek?: (distance: number) => void;
  swipe?: (direction: "left" | "right") => void;
  canSwipeLeft?: boolean;
  canSwipeRight?: boolean;
}

interface ZoomChange {
  animate?: boolean;
  /** False lets the zoom leave its resting bounds, as far as a pinch may. */
  trimZoom?: boolean;
  /** The content point that lies under the first shall lie under the second afterwards. */
  preserve?: readonly [origin: Point, pos: Point];
  /** The page scrolls on when the container is at its end. */
  movesPage?: boolean;
}

const CORNER: Point = { x: 0, y: 0 };
const EDGE_TOLERANCE = 5;
const ANIMATION_DELAY = 10;
/** A rotated screen may settle its layout late. */
const SECOND_RESIZE_CHECK = 500;
const IMAGE_ZOOM = 1.4;
/** Above it, content that fits has only been rounded. */
const SMALLER = 0.99;

/**
 * Fits content to the width of its box and lets the reader zoom it. The content is scaled by a
 * transform and never laid out anew; the box keeps the fitted size and scrolls natively over an
 * empty element that has the zoomed size.
 */
export class ZoomSwipe {
  zoom = 1;
  /** The zoom at which the content fits. */
  defZoom = 1;
  originalSize: Size = { w: 0, h: 0 };
  readonly scrollHolder = document.createElement("div");
  /** What the reader has touched last, a quote to open for example, is kept in sight. */
  lastTouch: Point | undefined;

  private readonly container: HTMLElement;
  private readonly zoomable: HTMLElement | undefined;
  private readonly measureContent: () => Size;
  private readonly measureContainer: () => Size;
  private maxZoomRel = 3;
  private maxOverzoomRel = 5;
  private lastWidth: number | undefined;
  private resizeTimeout: ReturnType<typeof setTimeout> | undefined;
  private animationTimeout: ReturnType<typeof setTimeout> | undefined;
  private readonly stopGestures: () => void;

  constructor(private readonly options: ZoomSwipeOptions) {
    const { container, zoomable } = options;
    this.container = container;
    this.zoomable = zoomable;
    this.measureContent =
      options.measureContent ?? (() => (zoomable ? getSize(zoomable) : this.originalSize));
    this.measureContainer = options.measureContainer ?? (() => getRoom(container));
    if (zoomable) {
      // It begins where the container's padding ends, and may stick out into that.
      Object.assign(zoomable.style, { position: "absolute", top: "0" });
      zoomable.style.setProperty("-webkit-transform-origin", "top left");
      zoomable.style.transformOrigin = "top left";
      container.style.setProperty("-webkit-overflow-scrolling", "touch");
      // The browser keeps a line of the mail in place when a picture above arrives, not this.
      this.scrollHolder.style.setProperty("overflow-anchor", "none");
      zoomable.parentNode?.insertBefore(this.scrollHolder, zoomable);
      window.addEventListener("resize", this.onResize);
    }
    this.init();
    this.stopGestures = zoomByGestures(this, options);
  }

  get minZoom(): number {
    return this.defZoom * (this.options.minZoom || 0.8);
  }
  get maxZoom(): number {
    return this.enlargedFrom * this.maxZoomRel;
  }
  get doubleTapZoom(): number {
    return this.defZoom * 1.8;
  }
  get maxOverzoom(): number {
    return this.enlargedFrom * this.maxOverzoomRel;
  }

  /** A mail that is far too wide must still grow to its own size: nobody could read it otherwise. */
  private get enlargedFrom(): number {
    return Math.max(this.defZoom, 1 / 3);
  }

  /** Measures and fits anew, from the unzoomed layout. */
  init(): this | undefined {
    const { container, zoomable, scrollHolder, options } = this;
    if (!zoomable) {
      return undefined;
    }
    clearTimeout(this.animationTimeout);
    const shownZoom = this.zoom;
    if (container.style.minHeight && shownZoom === this.defZoom) {
      // Pictures that have come may have pushed the line that is read out of the box: the page
      // would keep the next mail in its place. An enlarged mail scrolls in its box.
      const height = Math.max(this.originalSize.h, getSize(zoomable).h) * this.defZoom;
      const { top } = container.getBoundingClientRect();
      container.style.minHeight = `${height}px`;
      // In a mail that is shown smaller, where the line is read, the browser goes with it into the new
      // height, and no further: it would follow it into a width that is only tried, and not back.
      if (this.defZoom < SMALLER && top < 0 && top + height > 0) {
        getSize(container);
        zoomable.style.setProperty("overflow-anchor", "none");
      }
    }
    const returnToPlace = this.lastTouch && holdPlace(this.lastTouch);
    // Content that measures itself stays out of the flow, which spares it a second layout. Its box
    // keeps the height meanwhile: the page would lose its place without it.
    const isInFlow = !options.measureContent || options.fitHeight;
    const { minHeight } = container.style;
    setSize(container);
    container.style.minHeight = isInFlow ? "" : minHeight;
    // An animation begun here and given up below would keep the browser from holding a line.
    zoomable.style.transition = "";
    setAllTransform(zoomable);
    this.zoom = 1;
    zoomable.style.position = isInFlow ? "" : "absolute";
    scrollHolder.style.display = "none";

    options.beforeMeasure?.();
    this.originalSize = this.measureContent();
    const { w, h } = this.measureContainer();
    this.lastWidth = w;
    this.defZoom = Math.min(
      options.fitWidth ? w / this.originalSize.w : 1,
      options.fitHeight ? h / this.originalSize.h : 1,
    );

    zoomable.style.position = "absolute";
    scrollHolder.style.display = "";
    // The size that the zoom gives it: the page is laid out once for both.
    setSize(scrollHolder, this.originalSize.w * this.defZoom, this.originalSize.h * this.defZoom);
    this.overrideContainerSize();
    zoomable.style.setProperty("overflow-anchor", "");
    const middle = { x: w / 2, y: h / 2 };
    this.setZoom(this.defZoom, { preserve: [middle, middle] });
    if (this.zoom !== shownZoom) {
      returnToPlace?.();
    }
    return this;
  }

  setZoom(
    zoom: number,
    { animate, trimZoom = true, preserve = [CORNER, CORNER], movesPage }: ZoomChange = {},
  ): void {
    const { container, zoomable, scrollHolder, originalSize } = this;
    if (!zoomable) {
      return;
    }
    clearTimeout(this.animationTimeout);
    const next = trimZoom
      ? limit(zoom, this.defZoom, this.maxZoom)
      : limit(zoom, this.minZoom, this.maxOverzoom);
    const ratio = next / this.zoom;
    const [origin, pos] = preserve;
    const shown = zoomable.getBoundingClientRect();
    const { scrollLeft, scrollTop } = container;
    const size = { w: originalSize.w * next, h: originalSize.h * next };
    setSize(scrollHolder, size.w, size.h);

    const room = this.measureContainer();
    const left = scrollLeft + shown.left + (origin.x - shown.left) * ratio - pos.x;
    const top = scrollTop + shown.top + (origin.y - shown.top) * ratio - pos.y;
    container.scrollLeft = limit(left, 0, size.w - room.w);
    container.scrollTop = limit(top, 0, size.h - room.h);

    const target = this.centeringOffset(next, trimZoom ? undefined : pos);
    if (movesPage) {
      // Once its scale has changed, the browser keeps no line of the content in place, but it does
      // the box: a new mail above would push the reader out of this one.
      zoomable.style.setProperty("overflow-anchor", "none");
      const reached = container.getBoundingClientRect().top + target.y - container.scrollTop;
      const missing = reached + (origin.y - shown.top) * ratio - pos.y;
      scrollBy(0, Math.trunc(missing));
    }
    if (animate && !prefersStillness()) {
      // The scroll has jumped: begin where the content was seen last.
      const held = scrollHolder.getBoundingClientRect();
      const from = { x: shown.left - held.left, y: shown.top - held.top };
      this.place(zoomable, from, this.zoom, "");
      this.animationTimeout = setTimeout(
        () => this.place(zoomable, target, next, "transform 300ms ease"),
        ANIMATION_DELAY,
      );
    } else {
      this.place(zoomable, target, next, "");
    }
    // Less than a pixel too much is rounding, and would only keep the page from scrolling.
    const isLarger = size.h >= room.h + 1 || size.w >= room.w + 1;
    container.style.overflow = isLarger ? "scroll" : "hidden";
    this.zoom = next;
    this.options.onZoom?.();
  }

  /** Where content of the given zoom lies in the container: by the origin, else in the middle. */
  centeringOffset(zoom: number, origin?: Point): Point {
    if (!this.options.centerToContainer) {
      return CORNER;
    }
    const { left, top, width, height } = this.container.getBoundingClientRect();
    const share = origin
      ? { x: (origin.x - left) / width, y: (origin.y - top) / height }
      : { x: 0.5, y: 0.5 };
    const room = this.measureContainer();
    const { w, h } = this.originalSize;
    return {
      x: Math.floor(Math.max(room.w - w * zoom, 0) * share.x),
      y: Math.floor(Math.max(room.h - h * zoom, 0) * share.y),
    };
  }

  isFullyScrolled(): { left: boolean; right: boolean } {
    if (!this.zoomable) {
      return { left: true, right: true };
    }
    const content = this.zoomable.getBoundingClientRect();
    const box = this.container.getBoundingClientRect();
    return {
      left: content.left >= box.left - EDGE_TOLERANCE,
      right: content.right <= box.right + EDGE_TOLERANCE,
    };
  }

  /** Compares with the width that the page gave the container at the last fit or call. */
  containerSizeChanged(): boolean {
    const { container, scrollHolder } = this;
    const { minWidth, maxWidth } = container.style;
    scrollHolder.style.display = "none";
    Object.assign(container.style, { minWidth: "", maxWidth: "" });
    // Scroll bars, where they take room, come and go with the reader's zoom: they don't count.
    const { w } = this.measureContainer();
    scrollHolder.style.display = "";
    Object.assign(container.style, { minWidth, maxWidth });
    const isChanged = w !== this.lastWidth;
    this.lastWidth = w;
    return isChanged;
  }

  readonly onResize = (): void => {
    const fitWhenChanged = () => {
      if (this.containerSizeChanged()) {
        holdPlaceOnTurn();
        this.init();
      } else if (this.zoomable && getSize(this.zoomable).h > this.originalSize.h) {
        // Some mails are as high as the screen: their last lines would be cut.
        this.updateSize();
      }
    };
    fitWhenChanged();
    clearTimeout(this.resizeTimeout);
    this.resizeTimeout = setTimeout(fitWhenChanged, SECOND_RESIZE_CHECK);
  };

  /** Measures the content anew and keeps the zoom. */
  updateSize(): void {
    this.originalSize = this.measureContent();
    this.overrideContainerSize();
    this.setZoom(this.zoom);
  }

  overrideContainerSize(): void {
    const { useNativeContainerLayout: nativeLayout } = this.options;
    const w = this.originalSize.w * this.defZoom;
    const h = Math.ceil(this.originalSize.h * this.defZoom);
    if (typeof nativeLayout === "function" ? nativeLayout({ w, h }) : nativeLayout) {
      setSize(this.container);
    } else {
      setSize(this.container, w, h);
    }
  }

  /** Lets a picture be enlarged until its own pixels show. */
  deduceMaxImageZoom(): void {
    if (this.zoomable instanceof HTMLImageElement) {
      this.maxZoomRel = (this.zoomable.naturalWidth / this.originalSize.w) * IMAGE_ZOOM;
      this.maxOverzoomRel = this.maxZoomRel * IMAGE_ZOOM;
    }
  }

  cleanup(): void {
    clearTimeout(this.resizeTimeout);
    clearTimeout(this.animationTimeout);
    window.removeEventListener("resize", this.onResize);
    this.stopGestures();
  }

  private place(zoomable: HTMLElement, { x, y }: Point, scale: number, transition: string): void {
    zoomable.style.transition = transition;
    setAllTransform(zoomable, [
      safeTranslate(x, "px", y, "px", this.options.use2d),
      `scale(${scale})`,
    ]);
  }
}
