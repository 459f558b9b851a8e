/** Keys that the calendar's own text fields answer to; browsers disagree on the semicolon. */
export const inputKeyCodes = {
  ARROW_DOWN: 40,
  ARROW_UP: 38,
  BACKSPACE: 8,
  ENTER: 13,
  ESC: 27,
  SPACE: 32,
  DELETE: 46,
  SEMICOLON_1: 59,
  SEMICOLON_2: 186,
  COMMA: 188,
} as const;
