import { type CSSProperties, createContext, type Ref, useContext } from "react";
import { toClassName } from "../core/entity.ts";

interface Tail {
  ref: Ref<HTMLDivElement>;
  /** Where the popup has placed it. */
  style: CSSProperties;
}

/** A popup measures and places the tail that stands anywhere in its content. */
export const TailContext = createContext<Tail>({ ref: null, style: {} });

export function PopupTail({ style = {} }: { style?: CSSProperties }) {
  const tail = useContext(TailContext);
  return (
    <div
      ref={tail.ref}
      className={toClassName({ block: "popup2", elem: "tail" })}
      style={Object.keys(style).length > 0 ? style : tail.style}
    />
  );
}
PopupTail.displayName = "popup2__tail";
