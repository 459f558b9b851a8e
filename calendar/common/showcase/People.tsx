/*
 * Shows people and rooms as avatars, lists and cards, all from fixed samples and without any
 * state. The same people go through two lists, once with gaps and hovering and once with a cross.
 */
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { Avatar } from "../people/Avatar.tsx";
import { MemberCardInfo } from "../people/cards/MemberCardInfo.tsx";
import { MemberZqbble } from "../people/MemberZqbble.tsx";
import { ResourceZqbble } from "../people/ResourceZqbble.tsx";
import { Zqbble } from "../people/Zqbble.tsx";
import { ZqbbleList } from "../people/ZqbbleList.tsx";
import { samplePeople, sampleRoom } from "./samples.ts";

/**
 * A click on a cross takes nobody away, as the lists are constants.
 */
const remove = () => {};

/**
 * The last room sets seats and floor to 0 and drops the availability, to tell zero from missing.
 * The spread has to come first, or the sample's 8 seats and floor 4 would win.
 */
export const People = () => (
  <Section title="People and rooms">
    <Row title="Avatar">
      {[24, 32, 46].map((size) => (
        <Avatar key={size} size={size} monogram="Ivan Petrov" />
      ))}
      <Avatar size={32} monogram="ivan@example.com" />
      <Avatar size={32} />
    </Row>
    <Row title="MemberZqbble in a ZqbbleList">
      <ZqbbleList
        list={samplePeople}
        renderZqbble={(person) => <MemberZqbble {...person} showGap hoverable />}
      />
    </Row>
    <Row title="with a cross">
      <ZqbbleList
        list={samplePeople}
        renderZqbble={(person) => <MemberZqbble {...person} onCloseClick={remove} />}
      />
    </Row>
    <Row title="with a card: MemberCardInfo, ResourceZqbble">
      <MemberCardInfo
        login="maria"
        gap={{ color: "#7540d6", caption: "On vacation until 24 August" }}
        trigger={<Zqbble name="Maria D'Angelo" email="maria@example.com" hoverable />}
      />
      <ResourceZqbble resource={sampleRoom} />
      <ResourceZqbble
        resource={{ ...sampleRoom, officeId: 1, seats: 0, floor: 0, availability: undefined }}
        onCloseClick={remove}
      />
    </Row>
  </Section>
);
