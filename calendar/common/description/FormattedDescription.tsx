import { memo, useRef, useState } from "react";
import { Environment } from "../../core/runtime/environment.ts";
import { DescriptionLink } from "./DescriptionLink.tsx";
import { type DescriptionPiece, splitDescription } from "./splitDescription.ts";
import { useEnrichedLinks } from "./useEnrichedLinks.ts";

export interface FormattedDescriptionProps {
  /** The server's text with line breaks and signed links. */
  html: string;
  className?: string | undefined;
  /** Lets links tell more about what they lead to. */
  hasQuellary?: boolean;
}

/** The description or the place of an event, to be read. */
export const FormattedDescription = memo(
  ({ html, className, hasQuellary = false }: FormattedDescriptionProps) => {
    const block = useRef<HTMLDivElement>(null);
    const [isEnriched] = useState(hasQuellary && Environment.isCorp && !Environment.isTouch);
    useEnrichedLinks(block, isEnriched);
    return (
      <div ref={block} className={className}>
        {splitDescription(html).map((piece, place) =>
          drawPiece(piece, `${place}-${piece.type}`, isEnriched),
        )}
      </div>
    );
  },
);
FormattedDescription.displayName = "FormattedDescription";

function drawPiece(piece: DescriptionPiece, key: string, isEnriched: boolean) {
  if (piece.type === "break") {
    return <br key={key} />;
  }
  if (piece.type === "text") {
    return <span key={key}>{piece.text}</span>;
  }
  const { url, sign, text } = piece;
  const link = (
    <DescriptionLink key={key} url={url} sign={sign}>
      {text}
    </DescriptionLink>
  );
  // An enriched link gets a neighbour, which the framework must not meet among its own nodes.
  return isEnriched ? <span key={key}>{link}</span> : link;
}
