/*
 * Draws a picture by turning its name into a number for the class.
 */
import { cn } from "../../../mail/kit/core/cn.ts";

export const cnSticker = cn("Sticker");

/** As the form names them. */
const stickers = [
  "С новым QR-годом!",
  "Запрягай, погнали",
  "Хорошо!",
  "Спасибо 2022 раза",
  "Дедушка принял",
  "Елки ж зеленые",
];

/**
 * Numbers follow the order of the list from 1: "Хорошо!" gives 3, and an unknown name gives 0.
 */
export const Sticker = ({ id, className }: { id: string; className?: string }) => (
  <div className={cnSticker({ id: stickers.indexOf(id) + 1 }, [className])} />
);
