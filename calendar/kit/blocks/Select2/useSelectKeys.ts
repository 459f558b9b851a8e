import { type KeyboardEvent, useRef, useState } from "react";
import { keycodes } from "../core/keycodes.ts";
import type { MenuNavigation } from "../Menu/MenuNavigation.ts";
import type { MenuValue } from "../Menu/types.ts";

interface SelectKeysProps {
  navigation: MenuNavigation;
  opened: boolean;
  open: () => void;
  /** Typing has found another value while the list is closed. */
  onFind: (val: MenuValue) => void;
}

/** The button keeps the focus: what its keys do in the list, and without it. */
export function useSelectKeys({ navigation, opened, open, onFind }: SelectKeysProps) {
  // The key that opens the list doesn't choose from it as well.
  const isForList = useRef(false);
  const [isTyping, setIsTyping] = useState(false);

  const handlers = {
    onKeyDown(event: KeyboardEvent) {
      const isChoosing = keycodes.is(event.keyCode, "ENTER", "SPACE");
      if (isChoosing) {
        // Else the button would click.
        event.preventDefault();
      }
      if (opened) {
        isForList.current ||= !event.repeat;
        navigation.onKeyDown(event);
      } else if (isChoosing || keycodes.is(event.keyCode, "UP", "DOWN")) {
        event.preventDefault();
        open();
      } else {
        setIsTyping(true);
      }
    },
    onKeyUp(event: KeyboardEvent) {
      if (opened && isForList.current) {
        navigation.onKeyUp(event);
      }
      isForList.current = false;
    },
    onKeyPress(event: KeyboardEvent) {
      if (navigation.onKeyPress(event) && !opened) {
        onFind(navigation.getHovered()?.val ?? null);
      }
    },
  };
  return { isTyping, handlers };
}
