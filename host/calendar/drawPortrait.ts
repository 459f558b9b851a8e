/** A head with hair, in colours that follow from the name. */
export function drawPortrait(name: string): string {
  // A running hash, kept below 9973, so a name gets the same portrait each time. "A" gives 7 * 31
  // + 65 = 282: hue 282 and the third skin.
  const number = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const hue = number % 360;
  const skin = ["#f6d7c0", "#e8b894", "#c98d63", "#9a6542", "#6b4530"][number % 5];
  // Drops the lowest three bits first, so that hair doesn't simply follow skin: 282 becomes 35,
  // the first colour.
  const hair = ["#2d2420", "#5a3a22", "#a06a35", "#d9b36a", "#8f8f95"][(number >> 3) % 5];
  // One of 34, 42, 50 or 58.
  const length = 34 + (number % 4) * 8;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 80"><rect width="80" height="80" fill="hsl(${hue} 45% 78%)"/><rect x="21" y="15" width="38" height="${length}" rx="18" fill="${hair}"/><path d="M12 80c0-16 12-23 28-23s28 7 28 23z" fill="hsl(${(hue + 150) % 360} 35% 48%)"/><path d="M34 46h12v10a6 6 0 0 1-12 0z" fill="${skin}"/><ellipse cx="40" cy="36" rx="14" ry="17" fill="${skin}"/><path d="M26 33c0-10 6-16 14-16s14 6 14 16c-9 0-15-3-18-8-2 4-5 7-10 8z" fill="${hair}"/></svg>`;
}
