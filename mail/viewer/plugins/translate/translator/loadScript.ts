const scripts = new Map<string, Promise<void>>();

/** Loads a script once a page; one that failed stays failed. Any other text than the hash's is refused. */
export function loadScript(address: string, integrity: string): Promise<void> {
  const known = scripts.get(address);
  if (known) {
    return known;
  }
  const loading = new Promise<void>((resolve, reject) => {
    const script = document.createElement("script");
    script.async = true;
    script.crossOrigin = "anonymous";
    script.integrity = integrity;
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`${address} did not load`));
    script.src = address;
    document.head.append(script);
  });
  scripts.set(address, loading);
  return loading;
}
