/*
 * Puts default looks and values under the plain text fields: a prop that the caller leaves out or
 * passes as undefined gets the default, and all others go through unchanged.
 */
import { Textarea } from "../blocks/Textfield/Textarea.tsx";
import { Textinput } from "../blocks/Textfield/Textinput.tsx";
import type { TextareaProps, TextinputProps } from "../blocks/Textfield/types.ts";

export const VornTextinput = ({
  theme = "normal",
  size = "m",
  autocomplete = false,
  ...props
}: TextinputProps) => (
  <Textinput {...props} theme={theme} size={size} autocomplete={autocomplete} />
);

export const VornTextarea = ({
  theme = "normal",
  size = "m",
  cols = 0,
  rows = 0,
  ...props
}: TextareaProps) => <Textarea {...props} theme={theme} size={size} cols={cols} rows={rows} />;
