/*
 * Builds the addresses at which a calendar can be read outside the application, and the code that
 * frames it in another page. The calendar gives its id, name or token, the reader the view, time
 * zone or e-mail. Embedded pages and exports each have one helper that the exported functions
 * complete with their own parameters. Only the name and the e-mail are encoded: the other values
 * go in as they stand.
 */
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { encodeText } from "../../core/monitoring/encodeText.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { SettingsFields } from "../../core/settings/SettingsRecord.ts";

type Layer = Pick<LayerRecord, "id" | "name" | "token">;
type Reader = Pick<SettingsFields, "defaultView" | "tz" | "email">;

/** Hosts are mostly given without a scheme. */
const toAddress = (host = ""): string => (host.startsWith("//") ? `https:${host}` : host);

const getEmbedAddress = ({ defaultView }: Reader, query: string): string =>
  `${toAddress(Environment.host)}/embed/${defaultView}?${query}`;

/** Shows all events to whoever has it. */
export const getSecretAddress = ({ token }: Layer, reader: Reader): string =>
  getEmbedAddress(reader, `private_token=${token}&tz_id=${reader.tz}`);

/** Shows the public events. */
export const getPublicAddress = ({ id, name }: Layer, reader: Reader): string =>
  getEmbedAddress(
    reader,
    `&layer_ids=${id}&tz_id=${reader.tz}&layer_names=${encodeText(name ?? "")}`,
  );

/** Shows them on another site. */
export const getFrameCode = (layer: Layer, reader: Reader): string =>
  `<iframe src="${getPublicAddress(layer, reader)}" width="800" height="450" frameborder="0" style="border: 1px solid #eee"></iframe>`;

/**
 * Exports are asked of the site the page came from, not of `Environment.host` as embedded pages
 * are.
 */
const getExportAddress = ({ token }: Layer, { tz }: Reader, format: "ics" | "html"): string =>
  `${window.location.origin}/export/${format}.xml?private_token=${token}&tz_id=${tz}`;

export const getIcsAddress = (layer: Layer, reader: Reader): string =>
  getExportAddress(layer, reader, "ics");

export const getHtmlAddress = (layer: Layer, reader: Reader): string =>
  `${getExportAddress(layer, reader, "html")}&limit=30`;

/** Asks for the user's own password: no secret. */
export const getCaldavAddress = ({ id }: Layer, { email }: Reader): string =>
  `${toAddress(AppConfig.urls.caldav)}/calendars/${encodeURIComponent(email ?? "")}/events-${id}/`;
