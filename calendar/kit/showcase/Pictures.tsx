/*
 * Draws every symbol of the icon sprite at three heights, each with its id as title, and works out
 * the widths from the view boxes.
 */
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { symbols } from "../icons/sprite.ts";

/** The width that a picture has at this height. */
function getWidth(height: number, viewBox = "0 0 1 1"): number {
  // Skips the origin and takes the size: "0 0 32 16" at height 24 gives 24 * 32 / 16 = 48. Without
  // a view box the picture counts as square.
  const [, , width = 1, ownHeight = 1] = viewBox.split(" ").map(Number);
  return (height * width) / ownHeight;
}

/** All pictures of the sprite. */
export function Pictures() {
  return (
    <Section title="Pictures">
      {[16, 24, 48].map((height) => (
        <Row key={height} title={`height ${height}`}>
          {Object.values(symbols).map(({ id, viewBox }) => (
            <svg key={id} height={height} width={getWidth(height, viewBox)} role="img">
              <title>{id}</title>
              <use xlinkHref={`#${id}`} />
            </svg>
          ))}
        </Row>
      ))}
    </Section>
  );
}
