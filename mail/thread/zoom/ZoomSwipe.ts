export interface Size {
  w: number;
  h: number;
}

export interface ZoomSwipeOptions {
  container: HTMLElement;
  zoomable?: HTMLElement;
  fitWidth?: boolean;
  fitHeight?: boolean;
  centerToContainer?: boolean;
  use2d?: boolean;
  measureContent?: () => Size;
}

export class ZoomSwipe {
  constructor(_options: ZoomSwipeOptions) {}
  init(): this | undefined {
    return this;
  }
  cleanup(): void {}
}
