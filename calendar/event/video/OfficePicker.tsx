/*
 * Draws a select of offices with one titled group per city, in the order it is given. The chosen
 * value is an office id, or null for no choice, and the other select properties pass through.
 */
import type { City } from "../../core/offices/selectors.ts";
import { VornSelect, type VornSelectProps } from "../../kit/wrappers/index.ts";

import styles from "./OfficePicker.module.css";

/**
 * Leaves out the variant of type "check", since the value here is a single id.
 */
type SingleSelectProps = Exclude<VornSelectProps, { type: "check" }>;

export interface OfficePickerProps extends Omit<SingleSelectProps, "val" | "children" | "items"> {
  value: number | null;
  officesGroupedByCity: readonly City[];
}

/** Chooses an office; those of one city stand together. */
export const OfficePicker = ({ value, officesGroupedByCity, ...props }: OfficePickerProps) => (
  <VornSelect {...props} width="max" val={value}>
    {officesGroupedByCity.map(({ cityName, offices }) => (
      <VornSelect.Group key={cityName} title={cityName} cls={styles.city}>
        {offices.map(({ id, name }) => (
          <VornSelect.Item key={id} val={id}>
            {name}
          </VornSelect.Item>
        ))}
      </VornSelect.Group>
    ))}
  </VornSelect>
);
