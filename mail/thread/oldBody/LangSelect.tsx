/*
 * Draws the name of a language as a button with a caret, for the translator banner. When the
 * selection is disabled, the button is disabled and the caret goes away, while the name stays
 * readable. The remaining props go to Tappable first, so the values set here win over them.
 */
import { classNames } from "../../shared/classNames.ts";
import { Tappable, type TappableProps } from "../ui/Tappable.tsx";

/**
 * Tappable's own label is left out of the type, because label here is the visible text.
 */
interface LangSelectProps extends Omit<TappableProps, "label"> {
  /** The language's name. */
  label: string;
  dark?: boolean | undefined;
  selectionDisabled?: boolean | undefined;
}

export function LangSelect({
  label,
  dark,
  selectionDisabled,
  className,
  ...props
}: LangSelectProps) {
  return (
    <Tappable
      {...props}
      component="button"
      className={classNames(
        "translator-langSelect",
        dark && "translator-langSelect_dark",
        className,
      )}
      disabled={selectionDisabled}
      aria-disabled={selectionDisabled}
    >
      <span className="translator-langSelect-selectedValue">{label}</span>
      {!selectionDisabled && (
        <span className="translator-langSelect-arrowIcon">
          <svg width="9" height="5" viewBox="0 0 9 5" aria-hidden="true">
            <path d="M.5 0h8l-4 5z" />
          </svg>
        </span>
      )}
    </Tappable>
  );
}
