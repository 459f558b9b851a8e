/*
 * Shows the calendar's menu in its views, choice types and sizes, then with groups, links and a
 * long list. Every menu goes through Sample, which supplies a card around it and a standard set of
 * items. The chosen values are fixed props, with no state kept here.
 */
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { VornIcon, VornMenu, type VornMenuProps } from "../wrappers/index.ts";

const { Item, Group } = VornMenu;

/**
 * Children replace the four standard items, whose values "day", "week", "month" and "list" are
 * what the rows refer to in val. These items form an array, so each needs a key. The tabIndex
 * makes the menu reachable by Tab, and as it precedes the spread, a caller can change it.
 */
function Sample({ children, ...props }: VornMenuProps) {
  return (
    <div className="Showcase-Card">
      <VornMenu tabIndex={0} {...props}>
        {children ?? [
          <Item key="day" val="day" icon={<VornIcon glyph="type-filter" style={{ width: 20 }} />}>
            Day
          </Item>,
          <Item key="week" val="week">
            Week
          </Item>,
          <Item key="month" val="month" disabled>
            Month
          </Item>,
          <Item key="list" val="list">
            Schedule
          </Item>,
        ]}
      </VornMenu>
    </div>
  );
}

/** Tab into one: arrow keys move, Enter and Space choose, letters search. */
export function Menus() {
  return (
    <Section title="menu">
      {(["classic", "default"] as const).map((view) => (
        <Row key={view} title={`view ${view}: actions, radio, radiocheck, check, disabled`}>
          <Sample view={view} />
          <Sample view={view} type="radio" val="week" />
          <Sample view={view} type="radiocheck" val="week" />
          <Sample view={view} type="check" val={["week", "list"]} />
          <Sample view={view} type="radio" val="week" disabled />
        </Row>
      ))}
      <Row title="sizes">
        {(["xs", "s", "m", "n"] as const).map((size) => (
          <Sample key={size} size={size} type="radio" val="week" />
        ))}
      </Row>
      <Row title="groups; links; a list that scrolls">
        <Sample type="radio" val="moscow">
          <Group title="Russia">
            <Item val="moscow">Moscow</Item>
            <Item val="perm">Perm</Item>
          </Group>
          <Group title="Elsewhere">
            <Item val="minsk">Minsk</Item>
          </Group>
        </Sample>
        <Sample type="navigation">
          <Item url="#menu">Settings</Item>
          <Item url="#menu">Help</Item>
          <Item>Log out</Item>
        </Sample>
        <Sample
          type="radio"
          val="09:00"
          style={{ maxHeight: 140 }}
          items={Array.from({ length: 24 }, (_, hour) => {
            // Pads hours below ten, so 9 becomes "09:00" and 10 becomes "10:00". The val of this
            // sample is "09:00", which without the zero would match no entry.
            const text = `${hour < 10 ? "0" : ""}${hour}:00`;
            return { val: text, text };
          })}
        />
      </Row>
    </Section>
  );
}
