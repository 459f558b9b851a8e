import { type ReactNode, useLayoutEffect, useState } from "react";
import {
  Button,
  withPinBrickClear,
  withPinBrickRound,
  withPinRoundClear,
  withSizeM,
  withViewPseudo,
} from "../Button/index.ts";
import { compose, composeU } from "../core/modifiers.tsx";
import { configureRootTheme, type ThemePreset } from "../Theme/theme.ts";
import { Buttons } from "./Buttons.tsx";
import { Drawers } from "./Drawers.tsx";
import { Icons } from "./Icons.tsx";
import { Menus } from "./Menus.tsx";
import { Popups } from "./Popups.tsx";
import { Spins } from "./Spins.tsx";
import { Textinputs } from "./Textinputs.tsx";
import { Texts } from "./Texts.tsx";
import { Tooltips } from "./Tooltips.tsx";

const PRESETS: Record<string, ThemePreset> = {
  Default: { root: "default", color: "zelmar-default" },
  Light: { root: "kw-light", color: "kw-light" },
  Dark: { root: "kw-dark", color: "kw-dark" },
};

const PresetButton = compose(
  withViewPseudo,
  withSizeM,
  composeU(withPinRoundClear, withPinBrickClear, withPinBrickRound),
)(Button);
const PINS = ["round-clear", "brick-clear", "brick-round"];

/**
 * Every block of the kit in all its forms; a new block gets a section of its own. What is built of
 * the blocks can be shown below them.
 */
export function Showcase({ children }: { children?: ReactNode }) {
  const [preset, setPreset] = useState("Light");
  // On the body, so that what is drawn outside of this tree has the theme too.
  useLayoutEffect(() => {
    const theme = PRESETS[preset];
    if (theme) {
      configureRootTheme({ theme });
    }
  }, [preset]);

  return (
    <main className="Showcase">
      <header className="Showcase-Head">
        <h1 className="Showcase-Heading">Component kit</h1>
        <div>
          {Object.keys(PRESETS).map((name, index) => (
            <PresetButton
              key={name}
              view="pseudo"
              size="m"
              pin={PINS[index]}
              checked={name === preset}
              onClick={() => setPreset(name)}
            >
              {name}
            </PresetButton>
          ))}
        </div>
      </header>
      <Buttons />
      <Texts />
      <Icons />
      <Spins />
      <Popups />
      <Tooltips />
      <Menus />
      <Textinputs />
      <Drawers />
      {children}
    </main>
  );
}
