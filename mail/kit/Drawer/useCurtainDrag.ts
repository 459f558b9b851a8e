import type { RefObject } from "react";
import { type DragState, useDrag } from "./useDrag.ts";

/** Pixels per millisecond from which on a gesture's direction decides alone. */
const FLICK_VELOCITY = 0.1;
/** The share of the content's size beyond which a released curtain closes. */
const CLOSING_SHARE = 0.3;

/** How one finger met the content. */
interface ContentTouch {
  isTargetUnderContent: boolean;
  initialScrollPosition: number;
  isScrolled: boolean;
  hasMovedCurtain: boolean;
}

interface CurtainDragProps {
  visible: boolean;
  dragDisabled: boolean | undefined;
  isVertical: boolean;
  /** What makes a movement towards closing positive. */
  sign: 1 | -1;
  content: RefObject<HTMLElement | null>;
  close: () => void;
  setProgress: (progress: number) => void;
  setSpringDisabled: (isDisabled: boolean) => void;
}

/** Whether the gesture scrolls the content: then the curtain stays for the whole of it. */
function isScrolling({ first, event, data }: DragState<ContentTouch>, content: HTMLElement) {
  const { scrollTop } = content;
  if (first) {
    data.isTargetUnderContent = event.target instanceof Node && content.contains(event.target);
    data.initialScrollPosition = scrollTop;
    data.isScrolled = scrollTop !== 0;
  } else if (scrollTop > (data.initialScrollPosition ?? 0)) {
    data.isScrolled = true;
  }
  return data.isTargetUnderContent && data.isScrolled;
}

/** Lets a finger pull the curtain towards its edge, and there or back when it lets go. */
export function useCurtainDrag(props: CurtainDragProps) {
  const { isVertical, sign, close, setProgress, setSpringDisabled } = props;
  const axis = isVertical ? "y" : "x";

  return useDrag<ContentTouch>((state) => {
    const content = props.content.current;
    if (!props.visible || !content) {
      return;
    }
    const isContentScrolled = isScrolling(state, content);
    if (isContentScrolled && state.data.hasMovedCurtain) {
      // The finger turned round: the content takes it over from the curtain.
      state.data.hasMovedCurtain = false;
      setSpringDisabled(false);
      setProgress(1);
    }
    if (isContentScrolled || props.dragDisabled) {
      return;
    }
    const movement = sign * state.movement[axis];
    const velocity = sign * state.velocity[axis];
    const share = movement / (isVertical ? content.clientHeight : content.clientWidth);

    if (state.last) {
      setSpringDisabled(false);
      const isFlick = Math.abs(velocity) >= FLICK_VELOCITY;
      if (isFlick ? velocity > 0 : share >= CLOSING_SHARE) {
        close();
      } else {
        setProgress(1);
      }
    } else if (movement > 0) {
      state.data.hasMovedCurtain = true;
      setSpringDisabled(true);
      if (share >= 1) {
        close();
      } else {
        setProgress(1 - share);
      }
    }
  });
}
