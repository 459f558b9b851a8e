/*
 * Joins the host's avatars with those the viewer loads itself, which win for equal keys, and
 * passes both on to the message contexts.
 */
import { useEffect, useMemo, useRef, useState } from "react";
import { AvatarsService } from "./AvatarsService.ts";
import { defaultAvatarKeyGetter } from "./defaults.ts";
import { MessageContexts, type MessageContextsProps } from "./MessageContexts.tsx";
import type { AvatarData } from "./types.ts";

/** For hosts that may lend the viewer a transport: with one, it looks for avatars itself. */
export function MessageViewerContextProvider(props: MessageContextsProps) {
  const { externals, avatars } = props;
  const held = useRef<AvatarsService>(undefined);
  if (externals.transportConfig) {
    const { transportConfig, avatarKeyGetter = defaultAvatarKeyGetter } = externals;
    // Made once and held in a ref, so its found avatars and pending requests outlive a render.
    held.current ??= new AvatarsService(transportConfig, avatarKeyGetter);
    externals.getAvatar ??= held.current.getAvatar;
  }
  const avatarsService = held.current;

  const [addedAvatars, setAddedAvatars] = useState<Record<string, AvatarData>>({});
  useEffect(() => {
    // The service adds to one record in place; a copy gives React a new reference to notice.
    const copyAvatars = () => setAddedAvatars({ ...avatarsService?.avatars });
    avatarsService?.onAvatarAdded(copyAvatars);
    return () => avatarsService?.offAvatarAdded(copyAvatars);
  }, [avatarsService]);
  const allAvatars = useMemo(() => ({ ...avatars, ...addedAvatars }), [avatars, addedAvatars]);

  return <MessageContexts {...props} avatars={allAvatars} avatarsService={avatarsService} />;
}
