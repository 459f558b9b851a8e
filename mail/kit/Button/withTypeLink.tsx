import { withBemMod } from "../core/modifiers.tsx";
import { type ButtonProps, cnButton } from "./Button.tsx";

function secureRel({ target, rel }: ButtonProps): string | undefined {
  const isSecured = target !== "_blank" || rel === undefined || rel.includes("noopener");
  return isSecured ? rel : `${rel} noopener`;
}

/** A button that is a link: it goes to `url`, and only Enter presses it. */
export const withTypeLink = /* @__PURE__ */ withBemMod<ButtonProps>(
  cnButton(),
  { type: "link" },
  (Button) =>
    ({ url, tabIndex, ...rest }) => (
      <Button
        {...rest}
        as="a"
        type={null}
        autoComplete={null}
        href={rest.disabled ? undefined : url}
        tabIndex={rest.disabled ? -1 : tabIndex}
        rel={secureRel(rest)}
        pressKeys={["ENTER"]}
      />
    ),
);
