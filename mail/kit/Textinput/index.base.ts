/** The field without parts: whoever uses it provides a registry "Textinput". */
export { cnTextinput } from "./cnTextinput.ts";
export * from "./modifiers.ts";
export { Textinput, type TextinputProps } from "./Textinput.tsx";
export { withHasClear } from "./withHasClear.tsx";
