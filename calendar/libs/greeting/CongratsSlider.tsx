/*
 * Shows one congratulation of a list at a time, with buttons that walk round the list in a circle.
 * The position is the only state: the congratulation is looked up from it at each drawing, and its
 * key goes to useSetViewed, which reports it as seen. While the list loads, after a failure and
 * for an empty list, a spinner or a notice takes the place of the slide.
 */
import { useState } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";
import { Button } from "../../kit/components/Button.ts";
import { Spin } from "../../kit/components/Spin.ts";
import { Text } from "../../kit/components/Text.ts";
import type { CongratsType, Congratulation } from "./congrats.ts";
import { useSetViewed } from "./hooks.ts";
import { IconButton } from "./IconButton.tsx";
import { Sticker } from "./Sticker.tsx";
import { i18n } from "./texts.ts";
import { User } from "./User.tsx";

export const cnCongratsSlider = cn("CongratsSlider");

export interface CongratsSliderProps {
  congrats: readonly Congratulation[];
  congratsType: CongratsType;
  isLoading: boolean;
  hasError: boolean;
  /** Nobody sees what a closed window holds. */
  isShown: boolean;
  /**
   * Gets the login to answer, or an empty string from the button of an empty list. Without this
   * callback no such button is drawn.
   */
  onReply?: (login: string) => void;
}

/**
 * Used when the position points at nothing. It counts as viewed, so that useSetViewed sends no
 * request for its empty key.
 */
const none: Congratulation = {
  key: "",
  message: "",
  image: "",
  user: { id: "", display: "", self: "" },
  isViewed: true,
};

/** Congratulations, one at a time. */
export function CongratsSlider({
  congrats,
  congratsType,
  isLoading,
  hasError,
  isShown,
  onReply,
}: CongratsSliderProps) {
  // Counts from zero and names a place, not a congratulation: when a new list arrives, the slide
  // shows what now stands there.
  const [position, setPosition] = useState(0);
  const { key, message, image, user, isViewed } = congrats[position] ?? none;
  // Stays above the early return, since hooks must run in the same order at each drawing. A slider
  // that is not shown passes true, which holds the request back until the window opens.
  useSetViewed(key, congratsType, isViewed || !isShown);

  // Adding the length keeps the remainder from going negative: with three items, a step of -1 from
  // 0 gives (0 - 1 + 3) % 3 = 2, the last one. For an empty list the divisor is 1, as a remainder
  // by zero would be NaN.
  const step = (by: number) =>
    setPosition((position + by + congrats.length) % Math.max(1, congrats.length));
  const makeReply = (login: string, text: string) =>
    onReply && (
      <Button
        className={cnCongratsSlider("Reply")}
        size="m"
        view="raised"
        onClick={() => onReply(login)}
      >
        {text}
      </Button>
    );

  // Loading goes before the error, and the error before the empty notice. Only the empty notice
  // has a button, and its empty login opens the form without a receiver.
  if (isLoading || hasError || congrats.length === 0) {
    return (
      <div className={cnCongratsSlider()}>
        <div className={cnCongratsSlider("Error")}>
          {isLoading ? (
            <Spin className={cnCongratsSlider("Spin")} progress view="default" size="l" />
          ) : (
            <Text as="div" typography="headline-s" color="inverse">
              {i18n(hasError ? "slide.error" : `slide.empty.${congratsType}`)}
            </Text>
          )}
          {!isLoading && !hasError && makeReply("", i18n("congratulate"))}
        </div>
      </div>
    );
  }
  const item = cnCongratsSlider("SlideItem");
  return (
    <div className={cnCongratsSlider()}>
      <Sticker id={image} className={cnCongratsSlider("Image", [item])} />
      <User className={cnCongratsSlider("User", [item])} login={user.id} name={user.display} />
      <Text
        as="div"
        className={cnCongratsSlider("Message", [item])}
        typography="headline-s"
        color="inverse"
      >
        {message}
      </Text>
      {congratsType === "received" && (
        <div className={item}>{makeReply(user.id, i18n("reply"))}</div>
      )}
      <div className={cnCongratsSlider("Navigation", [item])}>
        <IconButton
          className={cnCongratsSlider("NavButton")}
          glyph="arrow-short-back"
          size="l"
          onClick={() => step(-1)}
        />
        <Text className={cnCongratsSlider("Number")} typography="body-short-xl" color="inverse">
          {position + 1} / {congrats.length}
        </Text>
        <IconButton
          className={cnCongratsSlider("NavButton")}
          glyph="arrow-short-forward"
          size="l"
          onClick={() => step(1)}
        />
      </div>
    </div>
  );
}
