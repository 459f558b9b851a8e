/*
 * Draws a question with two answers and takes itself away once one is chosen. The first tap stores
 * the card's height, and having that height is what marks the card as leaving: it gets the
 * `fade-leave` class and a fixed height. The end of the animation then sets `hasLeft`, after which
 * the component draws nothing for as long as it stays mounted.
 */
import "./classifier.css";
import { useRef, useState } from "react";
import { cnTheme } from "../../../kit/Theme/theme.ts";
import { classNames } from "../../../shared/classNames.ts";
import { KW_DARK, KW_LIGHT } from "../../themes.ts";
import { Clickable } from "../../ui/Clickable.tsx";

interface Answer {
  title: string;
  onClick(event: Event): void;
}

interface ClassifierProps {
  title?: string | undefined;
  subtitle?: string | undefined;
  accept: Answer;
  deny: Answer;
  type: "ios" | "android";
  theme?: string;
  className?: string;
}

export function Classifier({ title, subtitle, accept, deny, type, ...props }: ClassifierProps) {
  const card = useRef<HTMLDivElement>(null);
  /** Of the answered card, which closes from it. */
  const [leavingHeight, setLeavingHeight] = useState<number>();
  const [hasLeft, setHasLeft] = useState(false);
  if (hasLeft) {
    return null;
  }

  const isDark = props.theme === "dark";
  // Compared with `undefined` because a measured height of 0 must count as leaving too.
  const isLeaving = leavingHeight !== undefined;
  const answer =
    ({ onClick }: Answer) =>
    (event: Event) => {
      // Shared by both buttons: after a tap on one, neither answers again.
      if (!isLeaving) {
        // Measured before `onClick` runs, while the card still has its full size.
        setLeavingHeight(card.current?.offsetHeight ?? 0);
        onClick(event);
      }
    };
  return (
    <div
      ref={card}
      className={classNames(
        "classifier",
        props.className,
        isDark && "dark",
        isLeaving && "fade-leave",
        cnTheme(isDark ? KW_DARK : KW_LIGHT),
      )}
      style={{ height: leavingHeight }}
      aria-hidden={isLeaving || undefined}
      onAnimationEnd={() => setHasLeft(true)}
    >
      <div className="classifier_body">
        <div className="title">{title}</div>
        <div className="subtitle">{subtitle}</div>
      </div>
      <div className={`controls controls_${type}`}>
        <Clickable className="btn_accept btn" role="button" onClick={answer(accept)}>
          {accept.title}
        </Clickable>
        <Clickable className="btn_deny btn" role="button" onClick={answer(deny)}>
          {deny.title}
        </Clickable>
      </div>
    </div>
  );
}
