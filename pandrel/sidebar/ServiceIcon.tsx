/*
 * Draws a service's icon, or a neutral one for an unknown id.
 */
import { knownServices } from "./knownServices.ts";
import "./ServiceIcon.css";

/**
 * A map finds only its own keys, while an object would also answer to inherited names such as
 * "constructor".
 */
const looks = new Map<string, readonly [colour: string, picture: string]>(
  Object.entries(knownServices),
);
const unknown = ["#5c6370", "M6 6h4v4H6zM14 6h4v4h-4zM6 14h4v4H6zM14 14h4v4h-4z"] as const;

export function ServiceIcon({ id }: { id: string }) {
  const [background, picture] = looks.get(id) ?? unknown;
  return (
    <svg className="SidebarIcon" style={{ background }} viewBox="0 0 24 24" aria-hidden="true">
      <path d={picture} />
    </svg>
  );
}
