import { type ReactNode, useReducer, useRef, useState } from "react";
import { toClassName } from "../../kit/blocks/core/entity.ts";
import styles from "./Attach.module.css";

interface AttachProps {
  /** The first one is named beside the button. */
  files: FileList | null;
  onChange?: ((files: FileList | null) => void) | undefined;
  onFocus?: (() => void) | undefined;
  onBlur?: (() => void) | undefined;
  size?: "s" | "m";
  children: ReactNode;
}

/** A button that lets the user choose a file. */
export function Attach({ files, onChange, onFocus, onBlur, size = "m", children }: AttachProps) {
  const [isHovered, setHovered] = useState(false);
  const [isFocused, setFocused] = useState(false);
  // Some browsers keep one list for the input's life: only this tells that it holds another file.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  /** The chooser takes the focus away: nobody has left the field yet. */
  const opensChooser = useRef(false);
  const [file] = Array.from(files ?? []);

  return (
    <div className={styles.wrap}>
      <input
        id="attach"
        type="file"
        className={styles.input}
        onChange={({ currentTarget }) => {
          onChange?.(currentTarget.files);
          redraw();
        }}
        // By the label or by keys.
        onClick={() => {
          opensChooser.current = true;
        }}
        onFocus={() => {
          setFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          setFocused(false);
          if (!opensChooser.current) {
            onBlur?.();
          }
          opensChooser.current = false;
        }}
      />
      <label
        htmlFor="attach"
        className={toClassName({
          block: "button2",
          mods: { view: "classic", theme: "normal", size, hovered: isHovered, focused: isFocused },
        })}
        onMouseEnter={() => setHovered(true)}
        onMouseLeave={() => setHovered(false)}
        // The focus stays in the input, if it is there.
        onMouseDown={(event) => event.preventDefault()}
      >
        <span className="button2__text">{children}</span>
      </label>
      {file && <span className={styles.name}>{file.name}</span>}
    </div>
  );
}
