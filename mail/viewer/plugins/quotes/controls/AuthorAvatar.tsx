/*
 * Picks the host's avatar record or a coloured monogram, and passes it to the avatar component
 * that the host supplies.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import type { QuoteAuthorMeta } from "../types.ts";
import { extractMonogram } from "./extractMonogram.ts";

/** The picture that the host knows of the author, else their initials. */
export function AuthorAvatar({ meta, color }: { meta: QuoteAuthorMeta; color: string }) {
  const { components, avatars, avatarKeyGetter } = useContext(ExternalsContext);
  const { AvatarComponent } = components;
  // Without an email the lookup is skipped; "Ann Mary Lee" then gets the monogram "AL".
  const avatar = (meta.email && avatars[avatarKeyGetter(meta)]) || {
    color,
    monogram: extractMonogram(meta.name, meta.email),
    url: "",
  };
  return AvatarComponent && <AvatarComponent {...avatar} size="xs" />;
}
