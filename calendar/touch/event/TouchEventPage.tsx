/** One event on a phone: to read, to change, or to make. */
export function TouchEventPage() {
  return null;
}

export default TouchEventPage;
