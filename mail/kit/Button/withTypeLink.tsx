import { withBemMod } from "../core/modifiers.tsx";
import { secureRel } from "../core/secureRel.ts";
import { type ButtonProps, cnButton } from "./Button.tsx";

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
