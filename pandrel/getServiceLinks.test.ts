/*
 * Checks the addresses in a known region, including two that add a path to another service's
 * address, and that an unknown region gives ten empty strings, not bare paths.
 */
import { expect, test } from "vitest";
import { curtain } from "../settings.ts";
import { getServiceLinks } from "./getServiceLinks.ts";

test("seven of the ten services have an address, none where the region has no services", () => {
  const { regions, services } = curtain;
  const links = getServiceLinks(regions[0]);
  expect(links.contacts).toBe(`${services.mail}${regions[0]}#contacts`);
  expect(links.scans).toBe(`${services.drive}${regions[0]}/docs/scans`);
  expect(Object.values(links).filter(Boolean)).toHaveLength(7);
  expect(Object.values(getServiceLinks("nowhere"))).toEqual(Array(10).fill(""));
});
