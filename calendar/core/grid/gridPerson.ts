import { matchPath } from "../router/matchPath.ts";

/** Whose calendar an address shows. */
export interface Person {
  login: string;
  /** Where the address names the person by it. */
  email?: string;
}

/** Rooms and people of other domains are named by their e-mail addresses. */
export function toPerson(name: string): Person {
  const at = name.lastIndexOf("@");
  return at > 0 && at < name.length - 1
    ? { login: name.slice(0, at), email: name }
    : { login: name };
}

/** As addresses name the person: the login alone may be somebody else's. */
export const getPersonName = ({ login, email }: Person): string => email ?? login;

export function findGridPerson(pathname: string): Person | null {
  const { login } = matchPath(pathname, "/(month|week|day)/:login")?.params ?? {};
  // The popup of a new event has an address of its own in the user's grid.
  return login && login !== "create" ? toPerson(login) : null;
}
