import { compose } from "../core/modifiers.tsx";
import { withRegistry } from "../registry/registry.tsx";
import { textinputRegistry } from "./Textinput.desktop.tsx";
import type { TextinputProps } from "./Textinput.tsx";
import { TextinputClear } from "./TextinputClear.tsx";
import { withHasClear as withBaseHasClear } from "./withHasClear.tsx";

/** Brings the cross itself too: from then on it is among the parts of all fields. */
export const withHasClear = /* @__PURE__ */ compose<TextinputProps>(
  withRegistry(/* @__PURE__ */ textinputRegistry.set("Clear", TextinputClear)),
  withBaseHasClear,
);
