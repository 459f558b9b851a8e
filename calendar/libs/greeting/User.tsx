/*
 * Draws a person as a picture and a name, both linked to the person's page. When the context holds
 * a card component, the finished markup becomes its trigger; otherwise it is returned as it is.
 */
import { useContext } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";
import { calendarServices } from "../../../settings.ts";
import { Link } from "../../kit/components/Link/index.ts";
import { PersonCardContext } from "./PersonCard.ts";

export const cnUser = cn("User");

export interface UserProps {
  login: string;
  name: string;
  className?: string;
  /**
   * Adds the login with an at sign behind the name; off unless asked for.
   */
  showLogin?: boolean;
}

export function User({ login, name, className, showLogin }: UserProps) {
  const PersonCard = useContext(PersonCardContext);
  // The login is one segment of both addresses, so it must be escaped: "sender 1" becomes
  // "sender%201".
  const path = encodeURIComponent(login);
  const link = {
    theme: "black",
    target: "_blank",
    href: `${calendarServices.people}/${path}`,
  } as const;
  const person = (
    <span className={cnUser(null, [className])}>
      <Link {...link} className={cnUser("ImageWrapper")}>
        <img
          className={cnUser("Image")}
          src={`${calendarServices.avatars}/api/v1/user/${path}/avatar/24.jpg`}
          alt={name}
        />
      </Link>
      <Link {...link} className={cnUser("Name")}>
        {name}
        {showLogin && <span className={cnUser("Login")}> {login}@</span>}
      </Link>
    </span>
  );
  return PersonCard ? <PersonCard login={login} trigger={person} /> : person;
}
