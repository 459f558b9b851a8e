export function TouchSchedule() {
  return null;
}

export default TouchSchedule;
