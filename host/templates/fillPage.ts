import type { DeviceKind } from "../../build/pages.ts";
import { fillTemplate, type TemplateValues } from "./fillTemplate.ts";
import { type HostedPage, hostedPages, type PageFolder } from "./hostedPages.ts";

/** The document that the native application loads. Its files lie in the page's folder. */
export async function fillPage(
  page: PageFolder,
  device: DeviceKind,
  values: TemplateValues,
  read: (path: string) => Promise<string>,
): Promise<string> {
  const { fill }: HostedPage = hostedPages[page];
  const folder = `/${page}/`;
  if (fill) {
    // Native applications find such a page by its manifest.
    const { index_page: address } = JSON.parse(await read(`${folder}manifest.json`));
    return fill(await read(folder + address.slice(address.lastIndexOf("/") + 1)), values);
  }
  const template = await read(`${folder}index.html`);
  const assets = JSON.parse(await read(`${folder}assets.json`));
  const addresses = Object.entries<string | string[]>(assets[device]).map(([name, files]) => [
    name,
    Array.isArray(files) ? files.map((file) => folder + file) : folder + files,
  ]);
  return fillTemplate(template, { ...Object.fromEntries(addresses), ...values });
}
