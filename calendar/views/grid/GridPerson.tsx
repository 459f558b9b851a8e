import { useSelector } from "react-redux";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { ResourceZqbble } from "../../common/people/ResourceZqbble.tsx";
import { getGridUserInfo } from "../../core/grid/selectors.ts";
import type { UserOrRoom } from "../../core/people/UserOrRoom.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./GridPerson.module.css";

/** Whose calendar is shown, unless it is the user's own. */
export const GridPerson = () => <ShownPerson userInfo={useSelector(getGridUserInfo)} />;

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
