export * from "./modifiers.tsx";
export { cnText, Text, type TextProps } from "./Text.tsx";
