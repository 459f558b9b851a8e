import type { AppConfigValues } from "../../core/runtime/AppConfigValues.ts";
import { addFrom, addQueryParams } from "./addresses.ts";

export interface Service {
  id: string;
  title: string;
  /** The name of its picture, if there is one. */
  icon: string | undefined;
  href: string | undefined;
  isInNewTab: boolean;
}

interface ServiceRow {
  id: string;
  getHref: (urls: AppConfigValues["urls"]) => string | undefined;
  isInNewTab?: boolean;
  hasPicture?: boolean;
  isShown?: (config: AppConfigValues, hideTuning: boolean) => boolean;
}

export const CALENDAR = "calendar";

/** In the order of the bar. */
const table: readonly ServiceRow[] = [
  { id: "mail", getHref: ({ mail }) => mail },
  { id: "kovra", getHref: ({ kovra }) => kovra },
  { id: "parlocam", getHref: ({ parlocam }) => addQueryParams(parlocam) },
  {
    id: "documents",
    getHref: ({ documents }) => documents,
    isShown: ({ showDocsInKWHeader }) => Boolean(showDocsInKWHeader),
  },
  { id: CALENDAR, getHref: ({ calendar }) => calendar },
  {
    id: "ombrel",
    getHref: ({ ombrel }) => addFrom(ombrel, `${CALENDAR}_header`),
    hasPicture: false,
    isShown: ({ domainConfig }, hideTuning) => domainConfig.name === "ru" && !hideTuning,
  },
  { id: "notes", getHref: ({ notes }) => notes },
  { id: "contacts", getHref: ({ mail }) => mail && `${mail}#contacts` },
  { id: "q", getHref: ({ q }) => q, isInNewTab: true },
  {
    id: "plaudit",
    getHref: ({ plaudit }) => plaudit,
    hasPicture: false,
    isShown: ({ experiments, user }) =>
      Boolean(experiments?.features?.web_show_plaudit_service_exp) &&
      user.velmoroOrganizationIds !== undefined,
  },
  {
    id: "admin",
    getHref: ({ admin }) => admin,
    hasPicture: false,
    isShown: ({ user }) => Boolean(user.isVelmoroAdmin),
  },
];

/** The services for this user; `hideTuning` leaves out what is offered for money. */
export const makeServices = (
  config: AppConfigValues,
  { hideTuning, getText }: { hideTuning: boolean; getText: (key: string) => string },
): Service[] =>
  table
    .filter(({ isShown }) => !isShown || isShown(config, hideTuning))
    .map(({ id, getHref, hasPicture = true, isInNewTab = false }) => ({
      id,
      title: getText(id),
      icon: hasPicture ? id : undefined,
      href: getHref(config.urls),
      isInNewTab,
    }));

const MAIN_COUNT = 4;

/** The current service always stands in the bar, whatever its place in the list. */
export function placeServices(services: readonly Service[], current: string) {
  const first = services.slice(0, MAIN_COUNT);
  const own = services.find(({ id }) => id === current);
  const main = !own || first.includes(own) ? first : [...first.slice(0, MAIN_COUNT - 1), own];
  /** In a narrow window they go over into the popup, the last one first. */
  const collapsible = main.filter((service) => service !== own).slice(-2);
  const others = services.filter((service) => !main.includes(service));
  return { main, collapsible, popup: collapsible.length > 0 ? [...collapsible, ...others] : [] };
}
