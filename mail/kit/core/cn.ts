type ModValue = string | number | boolean | null | undefined;
export type Mods = Readonly<Record<string, ModValue>>;
export type Mix = readonly (string | null | undefined)[];

/** Writes the classes of one block: of its root, or of the element named first. */
export interface ClassNameBuilder {
  (mods?: Mods | null, mix?: Mix): string;
  (element: string, mods?: Mods | Mix | null, mix?: Mix): string;
}

/** Joins class texts; a class that was already met is left out. */
export function classnames(...classes: Mix): string {
  const written: string[] = [];
  for (const name of classes.join(" ").split(" ")) {
    if (name && written.indexOf(name) < 0) {
      written.push(name);
    }
  }
  return written.join(" ");
}

const isMix = (value: Mods | Mix | null | undefined): value is Mix => Array.isArray(value);

/** `e` stands before an element's name, `m` before a modifier's name and before its value. */
/* @__NO_SIDE_EFFECTS__ */
export function withNaming({ e, m }: { e: string; m: string }) {
  return (block: string): ClassNameBuilder =>
    (first?: string | Mods | null, second?: Mods | Mix | null, third?: Mix) => {
      const isElement = typeof first === "string";
      const entity = isElement ? block + e + first : block;
      const mods = isElement ? second : first;
      const mix = isMix(second) ? second : third;
      const classes = [entity];
      if (mods && !isMix(mods)) {
        for (const key of Object.keys(mods)) {
          const value = mods[key];
          if (value) {
            classes.push(entity + m + key + (value === true ? "" : m + value));
          }
        }
      }
      return classnames(...classes, ...(mix ?? []));
    };
}

const kitNaming = withNaming({ e: "-", m: "_" });

/* @__NO_SIDE_EFFECTS__ */
export function cn(block: string): ClassNameBuilder {
  return kitNaming(block);
}
