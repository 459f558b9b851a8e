import { toClassName } from "../core/entity.ts";
import { MenuGroup } from "../Menu/MenuGroup.tsx";
import { MenuItem } from "../Menu/MenuItem.tsx";
import type { Select2Props } from "./types.ts";

export function Select2({ placeholder = "—", mix, cls }: Select2Props) {
  return <span className={toClassName({ block: "select2" }, mix, cls)}>{placeholder}</span>;
}
Select2.displayName = "select2";
Select2.Item = MenuItem;
Select2.Group = MenuGroup;
