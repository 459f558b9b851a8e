import { cnNewYear } from "./cnNewYear.ts";

/** Each picture has its place in the style sheet. */
const places = [1, 2, 3, 4, 5, 6, 7, 8];

export const Confetti = ({ lang }: { lang: string }) => (
  <>
    <div className={cnNewYear("Box", { lang: lang === "ru" ? "ru" : "en" })} />
    {places.map((place) => (
      <div key={place} className={`NewYear-Confetti NewYear-Confetti_${place}`} />
    ))}
  </>
);
