/*
 * Small presentational parts for a tooltip's content, each of which writes its own element class
 * of the "tooltip" block and adds the caller's `mix` and `cls` after it.
 */
import type { MouseEventHandler, ReactNode } from "react";
import type { Mods } from "../../../../mail/kit/core/cn.ts";
import { type MixProps, toClassName } from "../core/entity.ts";
import { getCloseText } from "./closeText.ts";

interface ElementProps extends MixProps {
  children?: ReactNode;
}

/**
 * Read once, when the module loads, so a later change of locale doesn't reach the button. A
 * missing window or session gives undefined, which `getCloseText` takes as "en".
 */
const closeText = getCloseText(globalThis.window?.Nira?.session?.locale || undefined);

/** Reaches over the corner that `mods` names, such as { side: "top-right" }. */
export function Corner({ mods, mix, cls, children }: ElementProps & { mods?: Mods }) {
  return (
    <div className={toClassName({ block: "tooltip", elem: "corner", mods }, mix, cls)}>
      {children}
    </div>
  );
}

export function Description({ mix, cls, children }: ElementProps) {
  return (
    <div className={toClassName({ block: "tooltip", elem: "description" }, mix, cls)}>
      {children}
    </div>
  );
}

export function Buttons({ mix, cls, children }: ElementProps) {
  return (
    <div className={toClassName({ block: "tooltip", elem: "buttons" }, mix, cls)}>{children}</div>
  );
}

/**
 * For a locale without a text, `title` is undefined and React leaves the attribute out.
 */
export function Close({ mix, cls, onClick }: MixProps & { onClick?: MouseEventHandler }) {
  return (
    <button
      type="button"
      className={toClassName({ block: "tooltip", elem: "close" }, mix, cls)}
      title={closeText}
      onClick={onClick}
    />
  );
}
