import type { ComponentType } from "react";
import { WithErrorBoundary } from "../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../core/ui/WithLazy.tsx";

const nothing = { fallback: null };

/** For small things of the frame, whose place stays empty until their code is there. */
export const loadPart = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
) => WithErrorBoundary(nothing)(WithLazy(load, nothing)());
