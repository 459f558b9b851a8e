import { Icon } from "../Icon/Icon.tsx";
import { Row, Section } from "./Section.tsx";

const SUN = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="8" fill="#e09b00"/></svg>',
)}`;

export function Icons() {
  return (
    <Section title="Icon">
      <Row title="url">
        {[16, 24, 32].map((side) => (
          <Icon key={side} url={SUN} style={{ width: side, height: side, backgroundSize: side }} />
        ))}
      </Row>
    </Section>
  );
}
