/** The page's small picture: a sheet of a calendar with the day on it. */
export const drawDay = (day: number): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><rect x="2" y="2" width="28" height="28" rx="6" fill="#f33"/><text x="16" y="23" fill="#fff" font-family="system-ui, Arial, sans-serif" font-size="18" font-weight="600" text-anchor="middle">${day || ""}</text></svg>`;
