import type { ReactNode } from "react";
import { TransitionWrapper } from "../TransitionWrapper.tsx";
import styles from "./SidebarsSlider.module.css";

interface SidebarsSliderProps {
  className?: string | undefined;
  children?: ReactNode;
}

/** Lets the content of another tab slide in; contents are told apart by their keys. */
export const SidebarsSlider = ({ className, children }: SidebarsSliderProps) => (
  <TransitionWrapper className={className} component="div" transitionName={{ enter: styles.enter }}>
    {children}
  </TransitionWrapper>
);
