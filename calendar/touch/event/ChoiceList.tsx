/*
 * Shows a picker screen with a menu of choices, the present one given to the menu as its value. A
 * tap only reports the new value: closing the screen is left to the owner, through visible.
 */
import type { ReactNode } from "react";
import { TouchMenu } from "../../common/touchControls/TouchMenu.tsx";
import styles from "./ChoiceList.module.css";
import { useInputLayer } from "./modalStack.ts";
import { PickerScreen } from "./PickerScreen.tsx";

interface ChoiceListProps<Value extends string | number> {
  className: string;
  visible: boolean;
  title: string;
  value: Value | null | undefined;
  /**
   * The values serve as React keys too, so they must differ.
   */
  choices: readonly { value: Value; content: ReactNode }[];
  /**
   * Isn't called when the menu reports null or undefined; a 0 does pass.
   */
  onChange: (value: Value) => void;
  onBack: () => void;
}

/** A screen with one choice of several. A tap on the present one changes nothing. */
export function ChoiceList<Value extends string | number>(props: ChoiceListProps<Value>) {
  // Runs while the screen is hidden too, as hooks must; the flag tells it the difference.
  useInputLayer(props.visible);
  return (
    <PickerScreen
      className={props.className}
      visible={props.visible}
      title={props.title}
      onBack={props.onBack}
    >
      <TouchMenu
        className={styles.menu}
        value={props.value}
        onChange={(value) => value != null && props.onChange(value)}
      >
        {props.choices.map(({ value, content }) => (
          <TouchMenu.Item key={value} value={value}>
            {content}
          </TouchMenu.Item>
        ))}
      </TouchMenu>
    </PickerScreen>
  );
}
