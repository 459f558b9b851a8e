import "./icons/icons.css";

/** The stylesheets draw the picture of each name. */
export function SpriteIcon({ name }: { name: string }) {
  return <span className={`icon svg-${name}`} />;
}
