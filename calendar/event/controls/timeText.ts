/** The times that a list offers: "00:00", "00:30" … "23:30". */
export const HALF_HOURS = Array.from({ length: 48 }, (_, index) => {
  const hour = String(Math.floor(index / 2)).padStart(2, "0");
  return `${hour}:${index % 2 ? "30" : "00"}`;
});

const HOUR = /^([01]\d|2[0-3])$/;
const TIME = /^([01]\d|2[0-3]):[0-5]\d$/;

/** Times of this form sort as texts. */
export const isTime = (text: string, minTime = "") => TIME.test(text) && text >= minTime;

/** What the field shows for a text typed over another: the colon comes by itself. */
export function completeTime(text: string, previous: string): string {
  // Who types the colon, too, has meant the same one.
  const typed = text.trim().replace("::", ":");
  return typed.length > previous.length && HOUR.test(typed) ? `${typed}:` : typed;
}

export const toHalfHour = (time: string) =>
  `${time.slice(0, 2)}:${Number(time.slice(3)) < 30 ? "00" : "30"}`;
