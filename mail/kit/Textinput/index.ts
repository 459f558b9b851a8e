export { cnTextinput } from "./cnTextinput.ts";
export * from "./modifiers.ts";
export { Textinput } from "./Textinput.desktop.tsx";
export type { TextinputProps } from "./Textinput.tsx";
export { withHasClear } from "./withHasClear.desktop.ts";
