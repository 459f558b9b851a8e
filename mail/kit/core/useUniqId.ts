import { useState } from "react";
import { useUniqId as useNumberedId } from "./ids.tsx";

/**
 * An id for linking elements, such as "hint-0-3"; it never changes while the component lives. Its
 * namesake in `ids.tsx` takes a whole id.
 */
export function useUniqId(prefix?: string): string {
  const id = useNumberedId();
  const [prefixed] = useState(() => (prefix ? id.replace("xuniq", prefix) : id));
  return prefixed;
}
