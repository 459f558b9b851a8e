/*
 * Checks that the secret is cut from an address at any depth, while all other text keeps its exact
 * spelling.
 */
import { expect, test } from "vitest";
import { cutPrivateToken } from "./cutPrivateToken.ts";

/**
 * Encoded as a whole, the inner address must be decoded, cut and encoded again to match.
 */
const feed = (query: string) => encodeURIComponent(`https://c.test/export/ics.xml${query}`);

test.each([
  ["alone", "https://c.test/embed/week?private_token=s3cret", "https://c.test/embed/week"],
  ["between others", "/?a=1&private_token=s3cret&b=%20x#hash", "/?a=1&b=%20x#hash"],
  ["in a name that is encoded", "/?private%5Ftoken=s3cret&b", "/?b"],
  [
    "in the address of a feed",
    `/?ics=${feed("?private_token=s3cret&tz_id=Europe/Berlin")}&modal=x`,
    `/?ics=${feed("?tz_id=Europe/Berlin")}&modal=x`,
  ],
  ["in what can't be read", "/?ics=?private_token=s3cret%zz&b=1", "/?ics=&b=1"],
  ["nowhere", "/?a=%D1%84&b=1+2#private_token", "/?a=%D1%84&b=1+2#private_token"],
])("cuts the secret %s, and leaves the rest", (_, address, harmless) => {
  expect(cutPrivateToken(address)).toBe(harmless);
});
