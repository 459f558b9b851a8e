/*
 * Joins the caller's own class with the module's for the field, its size and a given width.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./DatePicker.module.css";
import type { DatePickerProps } from "./types.ts";

export const getInputClass = ({ inputClassName, size = "m", width }: DatePickerProps) =>
  classNames(inputClassName, styles.input, styles[size], width && styles.available);
