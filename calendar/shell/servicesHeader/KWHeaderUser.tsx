import { useState } from "react";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";

declare global {
  interface Window {
    /** The maker's page library. */
    Vorn?: { User2?: { setRetpath(retpath: string): void } };
  }
}

export interface KWHeaderUserProps {
  className: string;
  /** Where the account pages lead back to. */
  retpath: string;
}

/** The server has drawn it, and it stays as it was: only its addresses can change. */
export function KWHeaderUser({ className, retpath }: KWHeaderUserProps) {
  const [block] = useState(() => {
    const [name = ""] = className.split(" ");
    const drawn = document.getElementsByClassName(name)[0];
    return (
      drawn && <div className={className} dangerouslySetInnerHTML={{ __html: drawn.innerHTML }} />
    );
  });
  useUpdateEffect(() => window.Vorn?.User2?.setRetpath(retpath), [retpath]);
  return block ?? null;
}
