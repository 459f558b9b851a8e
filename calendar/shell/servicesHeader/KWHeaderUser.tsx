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
  /** What the server has drawn in it; nothing where it has drawn no user. */
  markup: string | undefined;
  /** Where the account pages lead back to. */
  retpath: string;
}

/** It stays as the server has drawn it: only its addresses can change. */
export function KWHeaderUser({ className, markup, retpath }: KWHeaderUserProps) {
  const [block] = useState(
    markup !== undefined && (
      <div className={className} dangerouslySetInnerHTML={{ __html: markup }} />
    ),
  );
  useUpdateEffect(() => window.Vorn?.User2?.setRetpath(retpath), [retpath]);
  return block;
}
