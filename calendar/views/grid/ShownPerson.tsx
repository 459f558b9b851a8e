/*
 * Draws a localized label and, after a no-break space, whose calendar it is: a "user" goes to
 * MemberZqbble by email, login and name, anything else goes whole to ResourceZqbble.
 */
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { ResourceZqbble } from "../../common/people/ResourceZqbble.tsx";
import type { UserOrRoom } from "../../core/people/UserOrRoom.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./ShownPerson.module.css";

/** Somebody else, or a room, whose calendar is shown. */
export function ShownPerson({ userInfo }: { userInfo: UserOrRoom | null }) {
  if (!userInfo) {
    return null;
  }
  return (
    <div className={styles.user}>
      <span className={styles.userText}>{Localizer.get("schedule", "headerVicarious")}</span>
      {"\u00a0"}
      {userInfo.type === "user" ? (
        <MemberZqbble email={userInfo.email} login={userInfo.login} name={userInfo.name} />
      ) : (
        <ResourceZqbble resource={userInfo} />
      )}
    </div>
  );
}

/**
 * GridPerson loads this module through import() and names no export there.
 */
export default ShownPerson;
