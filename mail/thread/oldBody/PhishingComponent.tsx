export function PhishingComponent(_props: { mid: string; darkTheme: boolean }) {
  return null;
}
