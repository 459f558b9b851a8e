/*
 * Shows the calendar's tooltips by theme, size and tone, and one with a richer content. All of
 * them go through Sample, which anchors a tooltip to its own label and keeps it open without any
 * hover or state.
 */
import { useRef } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { Tooltip, type TooltipProps } from "../blocks/Tooltip/Tooltip.tsx";

/**
 * Defaults come before the spread, so the promo sample can move its tooltip from "top" to
 * "bottom-left". The title is taken out first and labels the anchor instead of reaching the
 * tooltip. Without children the text is "A tooltip".
 */
function Sample({ title, ...props }: TooltipProps & { title: string }) {
  const anchor = useRef<HTMLDivElement>(null);
  return (
    <div ref={anchor} className="Showcase-Anchor">
      {title}
      <Tooltip to="top" visible anchor={anchor} {...props}>
        {props.children ?? "A tooltip"}
      </Tooltip>
    </div>
  );
}

export function Tooltips() {
  return (
    <Section title="tooltip">
      <Row title="themes">
        {(["normal", "error", "success", "white"] as const).map((theme) => (
          <Sample key={theme} title={theme} theme={theme} size="s" />
        ))}
      </Row>
      <Row title="sizes">
        {(["xs", "s", "m", "n", "l"] as const).map((size) => (
          <Sample key={size} title={size} theme="normal" size={size} />
        ))}
      </Row>
      <Row title="view default: tones, a pulsing tail">
        {(["default", "dark", "grey", "red"] as const).map((tone) => (
          <Sample key={tone} title={tone} view="default" tone={tone} pulsingTail />
        ))}
      </Row>
      <Row title="theme promo">
        <Sample title="promo" theme="promo" to="bottom-left" autoclosable={false}>
          <Tooltip.Close />
          <b>News in your calendar</b>
          <Tooltip.Description>Drag an event to another day.</Tooltip.Description>
        </Sample>
        <div className="Showcase-Frame" />
      </Row>
    </Section>
  );
}
