/*
 * Works out whether one option is chosen or disabled, from its own props and those cloned in by
 * its group, and prepares the attributes of its label and input.
 */
import { useUniqId } from "../../../../mail/kit/core/useUniqId.ts";
import { type Entity, toClassName } from "../core/entity.ts";
import { useControl } from "../core/useControl.ts";
import type { RadioProps } from "./types.ts";

/** What the options of both groups have in common. */
export function useRadio(props: RadioProps) {
  const { value, mainValue, mainDisabled } = props;
  const generatedId = useUniqId("radio");
  const id = props.id ?? generatedId;
  const control = useControl(props);
  // Strict equality keeps 1 apart from "1", and an option without a value is not chosen in a group
  // without one.
  const isChosen = value !== undefined && value === mainValue;
  const mods = {
    ...control.mods,
    disabled: control.disabled || mainDisabled,
    checked: props.checked || isChosen,
  };

  return {
    ...control,
    isChosen,
    // Modifiers of the entity come last, so they win over the shared ones of the same name.
    getClassName: (entity: Entity) =>
      toClassName({ ...entity, mods: { ...mods, ...entity.mods } }, props.mix, props.cls),
    labelAttrs: { ...control.getAttrs(props), htmlFor: id },
    inputAttrs: { id, type: "radio", name: props.name, value },
  };
}
