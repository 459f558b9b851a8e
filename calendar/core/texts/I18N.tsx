import { Children, cloneElement, Fragment, isValidElement, type ReactNode } from "react";
import { type Keyset, Localizer, type TextKey } from "./Localizer.ts";

export type I18NProps<K extends Keyset> = {
  keyset: K;
  /** The text's key. */
  loc: TextKey<K>;
  className?: string;
  /** Elements with `data-ref`: each takes the place of the tag that bears its name. */
  children?: ReactNode;
  /** The text's parameters. */
  [param: string]: unknown;
};

/** "<x-link>Help</x-link>" and "<x-input/>" in a text stand for its controls. */
const TAG = /<x-(\w+)\s*(?:\/>|>([\s\S]*?)<\/x-\1>)/;

/** A text whose words embed controls, in the order that the language wants. */
export function I18N<K extends Keyset>({
  keyset,
  loc,
  className,
  children,
  ...params
}: I18NProps<K>) {
  const text = Localizer.find(keyset, loc, params);
  const controls = new Map<unknown, ReactNode>(
    Children.toArray(children).map((child) => [
      isValidElement<{ "data-ref"?: string }>(child) ? child.props["data-ref"] : undefined,
      child,
    ]),
  );
  // A split by a pattern with two groups: words, name, label, words, name, label, words.
  const pieces = text.split(TAG).map((piece, place, all): ReactNode => {
    if (place % 3 !== 1) {
      return place % 3 === 0 ? piece : null;
    }
    const control = controls.get(piece);
    const label: string | undefined = all[place + 1];
    return label !== undefined && isValidElement(control)
      ? cloneElement(control, {}, label)
      : control;
  });
  // The place in the text is what tells the pieces apart.
  const content = pieces.map((piece, place) => <Fragment key={String(place)}>{piece}</Fragment>);
  return className === undefined ? content : <span className={className}>{content}</span>;
}
