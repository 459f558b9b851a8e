/*
 * Works out the dark flags for the message and takes back word of a failure. Once darkening has
 * failed, only a plain-like body may still be dark.
 */
import { useContext, useState } from "react";
import { VisualContext } from "../contexts.ts";
import type { CardProps } from "../types.ts";
import { isPlainLike } from "./isPlainLike.ts";
import { Message } from "./Message.tsx";

/** Decides whether the message may be dark, and whether the reader may switch that. */
export function DarkControl(props: CardProps) {
  const { smartDarken } = useContext(VisualContext);
  // Nothing sets this back, so a failure lasts as long as the card is mounted.
  const [hasFailed, setFailed] = useState(false);

  const useSmartDarken = smartDarken && !hasFailed;
  const canBeDark = useSmartDarken || isPlainLike(props.contentType, props.body);

  return (
    <Message
      {...props}
      isDark={canBeDark && props.isDark}
      canToggleDark={smartDarken && canBeDark}
      useSmartDarken={useSmartDarken}
      disableSmartDarken={() => setFailed(true)}
    />
  );
}
