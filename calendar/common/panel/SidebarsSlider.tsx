import type { ReactNode } from "react";
import { TransitionWrapper } from "../TransitionWrapper.tsx";
import styles from "./SidebarsSlider.module.css";

/** Lets the content of another tab slide in; contents are told apart by their keys. */
export const SidebarsSlider = ({ children }: { children?: ReactNode }) => (
  <TransitionWrapper component="div" transitionName={{ enter: styles.enter }}>
    {children}
  </TransitionWrapper>
);
