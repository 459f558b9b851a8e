import { curtain } from "../../settings.ts";

const { regions, services } = curtain;

type ServiceKey = keyof typeof services;

/** Address of a service under the region's top-level domain, if it answers there. */
export function getServiceAddress(service: ServiceKey, tld: string): string | undefined {
  return regions.some((region) => region === tld) ? services[service] + tld : undefined;
}
