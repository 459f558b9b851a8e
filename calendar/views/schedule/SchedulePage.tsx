/** All days below each other, without end in both directions. */
export function SchedulePage() {
  return null;
}

export default SchedulePage;
