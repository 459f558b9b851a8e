import { VornTextinput, type VornTextinputProps } from "../../kit/wrappers/index.ts";
import styles from "./CountInput.module.css";

interface CountInputProps extends Pick<VornTextinputProps, "size" | "pin" | "cls" | "onBlur"> {
  /** 0 shows nothing. */
  value: number;
  onChange: (value: number) => void;
  maxLength?: number;
  /** Into the text, which is selected then. */
  onClick?: () => void;
}

/** A small input for "every 2 weeks". What is no count is refused. */
export const CountInput = ({ value, onChange, maxLength, onClick, ...props }: CountInputProps) => (
  <span className={styles.wrap}>
    <VornTextinput
      size="s"
      {...props}
      text={value ? String(value) : ""}
      onChange={(text) => {
        if (text === "" || /^[1-9]\d*$/.test(text)) {
          onChange(Number(text));
        }
      }}
      controlAttrs={{
        maxLength,
        inputMode: "numeric",
        onClick({ currentTarget }) {
          currentTarget.select();
          onClick?.();
        },
      }}
    />
  </span>
);
