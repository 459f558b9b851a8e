/*
 * Keeps one AvatarsService for the life of the component and mirrors its avatars into React state.
 */
import { useEffect, useRef, useState } from "react";
import { AvatarsService } from "./AvatarsService.ts";
import type { AvatarData, Contact, TransportConfig } from "./types.ts";

/** The viewer's own source of avatars, for hosts that lend it a transport. */
export function useAvatarsService(
  transportConfig: TransportConfig | undefined,
  avatarKeyGetter: (contact: Contact) => string,
) {
  const held = useRef<AvatarsService>(undefined);
  if (transportConfig) {
    // Created on the first draw that has a transport. Later changes to the transport or the key
    // getter do not reach it.
    held.current ??= new AvatarsService(transportConfig, avatarKeyGetter);
  }
  const avatarsService = held.current;
  const [addedAvatars, setAddedAvatars] = useState<Record<string, AvatarData>>({});

  useEffect(() => {
    // Copies into a new object, since React skips an update that hands it the same reference.
    const copyAvatars = () => setAddedAvatars({ ...avatarsService?.avatars });
    avatarsService?.onAvatarAdded(copyAvatars);
    return () => avatarsService?.offAvatarAdded(copyAvatars);
  }, [avatarsService]);

  return { avatarsService, addedAvatars };
}
