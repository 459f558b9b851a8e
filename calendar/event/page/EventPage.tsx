/** One event, or the form of a new one. */
export function EventPage() {
  return null;
}

export default EventPage;
