import { Link, type LinkProps } from "./sidebar/library.ts";

interface Props extends LinkProps {
  onOpen(address: string): void;
}

/** A link that something else than the page opens. */
export function PageLink({ onOpen, ...props }: Props) {
  const { href, onClick } = props;
  const open: LinkProps["onClick"] = (event) => {
    event.preventDefault();
    if (href) {
      onOpen(href);
    }
    onClick?.(event);
  };
  return <Link {...props} onClick={open} />;
}
