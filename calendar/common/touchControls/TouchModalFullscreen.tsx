import { classNames } from "../../../mail/shared/classNames.ts";
import { Modal, type ModalProps } from "../../kit/blocks/Modal/Modal.tsx";
import styles from "./TouchModalFullscreen.module.css";

/** A screen above the screen. It brings a header with a way back. */
export const TouchModalFullscreen = ({ cls, ...modal }: ModalProps) => (
  <Modal {...modal} cls={classNames(styles.wrap, cls)} />
);
