type LocalFlag = "showOnlyMembers" | "showOnlyResources";

/** Browsers may keep no data at all: then the flag is off. */
export function readLocalFlag(name: LocalFlag): boolean {
  try {
    return Boolean(window.localStorage.getItem(name));
  } catch {
    return false;
  }
}

export function writeLocalFlag(name: LocalFlag, isOn: boolean): void {
  try {
    window.localStorage.setItem(name, isOn ? "yes" : "");
  } catch {
    // It holds for this page.
  }
}
