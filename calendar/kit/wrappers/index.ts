/** The controls in the look that the calendar gives them. */
export type { Button2Props as VornButtonProps } from "../blocks/Button2/Button2.tsx";
export type { CheckboxProps as VornCheckboxProps } from "../blocks/Checkbox/Checkbox.tsx";
export type { IconProps as VornIconProps } from "../blocks/Icon/Icon.tsx";
export type { LinkProps } from "../blocks/Link/Link.tsx";
export type {
  MenuGroupProps as VornMenuGroupProps,
  MenuItemProps as VornMenuItemProps,
  MenuProps as VornMenuProps,
  MenuValue,
} from "../blocks/Menu/types.ts";
export type { ModalProps as VornModalProps } from "../blocks/Modal/Modal.tsx";
export type { Popup2Props as VornPopupProps } from "../blocks/Popup2/types.ts";
export type { Spin2Props as SpinnerProps } from "../blocks/Spin2/Spin2.tsx";
export type {
  TextareaProps as VornTextareaProps,
  TextinputProps as VornTextinputProps,
} from "../blocks/Textfield/types.ts";
export {
  Link,
  Spinner,
  VornButton,
  VornCheckbox,
  VornIcon,
  VornMenu,
  VornPopup,
} from "./controls.tsx";
export { inputKeyCodes } from "./inputKeyCodes.ts";
export { OverlayContext } from "./OverlayContext.ts";
export { VornTextarea, VornTextinput } from "./textFields.tsx";
export { VornModal } from "./VornModal.tsx";
export { VornRadioButton, type VornRadioButtonProps } from "./VornRadioButton.tsx";
export { VornSelect, type VornSelectProps } from "./VornSelect.tsx";
