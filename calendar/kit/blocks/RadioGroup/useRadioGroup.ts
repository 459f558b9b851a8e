import type { ChangeEvent } from "react";
import { useUniqId } from "../../../../mail/kit/core/useUniqId.ts";
import { toClassName } from "../core/entity.ts";
import { useRedraw } from "../core/useRedraw.ts";
import type { RadioBoxProps, RadioButtonProps } from "./types.ts";

/** What both groups give to their own element and to their options. */
export function useRadioGroup(block: string, props: RadioBoxProps | RadioButtonProps) {
  const { theme, size, view = "classic", disabled, value } = props;
  const tone = props.tone ?? (view === "default" ? "default" : undefined);
  const ownName = useUniqId("radio");
  const redraw = useRedraw();
  const mods = { theme, size, view, tone };

  return {
    view,
    groupAttrs: {
      ...props.attrs,
      className: toClassName({ block, mods }, props.mix, props.cls),
    },
    optionProps: {
      // Options of one name are one stop for the keyboard.
      name: props.name ?? ownName,
      mainValue: value,
      mainDisabled: disabled,
      onChange(event: ChangeEvent<HTMLInputElement>) {
        if (!disabled) {
          props.onChange?.(event);
        }
        redraw();
      },
    },
  };
}
