/** The calendar on phones and tablets. */
export function TouchApp() {
  return null;
}

export default TouchApp;
