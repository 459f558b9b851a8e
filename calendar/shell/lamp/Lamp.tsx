/** Takes ideas for the calendar. */
export default function Lamp() {
  return null;
}
