import { calendar } from "../../../settings.ts";

const domains: readonly string[] = calendar.corporateMailDomains;

/** An address of the maker's own people. */
export function isCorpEmail(address: string): boolean {
  const [name, domain = "", ...rest] = address.split("@");
  return Boolean(name) && rest.length === 0 && domains.includes(domain);
}
