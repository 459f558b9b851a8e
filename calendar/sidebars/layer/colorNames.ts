import type { LAYER_COLORS } from "../../core/runtime/constants.ts";

export type Color = (typeof LAYER_COLORS)[number];

/** What screen readers call the colours. Nobody sees these words: other pages need none of them. */
export const colorNames = {
  "#4887e1": { ru: "Синий", en: "Blue" },
  "#62bb71": { ru: "Зелёный", en: "Green" },
  "#e69933": { ru: "Оранжевый", en: "Orange" },
  "#d34c4b": { ru: "Красный", en: "Red" },
  "#8d65e0": { ru: "Фиолетовый", en: "Purple" },
  "#54addb": { ru: "Голубой", en: "Light blue" },
  "#adca2f": { ru: "Салатовый", en: "Lime" },
  "#f7cc4e": { ru: "Жёлтый", en: "Yellow" },
  "#da78b8": { ru: "Розовый", en: "Pink" },
  "#9198ae": { ru: "Серый", en: "Gray" },
} as const satisfies Record<Color, object>;
