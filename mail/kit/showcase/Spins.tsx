/*
 * Draws the composed Spin with progress set, once in each of five sizes and once with position
 * center inside a frame element.
 */
import { compose, composeU } from "../core/modifiers.tsx";
import * as kit from "../Spin/Spin.tsx";
import { Row, Section } from "./Section.tsx";

const Spin = compose(
  kit.withViewDefault,
  kit.withPositionCenter,
  composeU(kit.withSizeL, kit.withSizeM, kit.withSizeS, kit.withSizeXS, kit.withSizeXXS),
)(kit.Spin);

/**
 * The "as const" keeps the sizes as literal types; without it they would widen to string.
 */
export function Spins() {
  return (
    <Section title="Spin">
      <Row title="size">
        {(["xxs", "xs", "s", "m", "l"] as const).map((size) => (
          <Spin key={size} progress view="default" size={size} />
        ))}
      </Row>
      <Row title="position center">
        <div className="Showcase-Frame">
          <Spin progress view="default" size="m" position="center" />
        </div>
      </Row>
    </Section>
  );
}
