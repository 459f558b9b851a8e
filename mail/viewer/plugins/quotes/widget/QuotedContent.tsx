import { useLayoutEffect, useRef } from "react";

/** Shows markup as it stands: its nodes belong to the mail, not to the view framework. */
export function QuotedContent({
  content,
  className,
}: {
  content: Element;
  className: string | undefined;
}) {
  const boxRef = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    boxRef.current?.appendChild(content);
    return () => content.remove();
  }, [content]);
  return <div ref={boxRef} className={className} />;
}
