export interface TimelineState {
  /** The edited event is being stretched. */
  readonly isDragging: boolean;
}
