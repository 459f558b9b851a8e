/*
 * Mounts messages with the Facts plugin and a faked model server, then looks at which addresses
 * become links. The first table is about finding an address in the markup, the second test about
 * the map's answers, the third about hovering and clicking. Links appear only after the answer has
 * arrived, so each test waits for them before it checks anything else.
 */
import { afterEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { fakeModels } from "../../models/fakeServer.fixture.ts";
import { mountMessage } from "../../mountMessage.fixture.tsx";
import type { TransportConfig } from "../../types.ts";
import { Facts } from "./Facts.ts";
import type { AddressFact } from "./types.ts";

afterEach(() => vi.unstubAllGlobals());

const STREET = "Baker Street 221b, London";
/**
 * The weight of 40 is just enough for the plugin's default minimum. The request differs from the
 * visible address, so that a test can tell which of the two was sent.
 */
const toFact = (geo_addr: string, fact?: Partial<AddressFact>): AddressFact => ({
  geo_addr,
  geocoder_request: `ask ${geo_addr}`,
  weight: 40,
  ...fact,
});
const transportConfig: TransportConfig = {
  serverUri: "/models",
  modelsApiConfig: { modelsQueryParameter: "_m" },
  authConfig: {},
};
const EXACT = { data: { addressLocation: { precision: 1 } } };

/**
 * Takes unknown facts, so that malformed ones can be passed too. Unless told otherwise, the server
 * knows each place exactly.
 */
function show(
  body: string,
  addr: unknown[],
  resultOf: (address: unknown) => unknown = () => EXACT,
) {
  const requests = fakeModels(({ params }) => resultOf(params?.address));
  const openMap = vi.fn();
  const message = mountMessage(
    [new Facts({ openMap })],
    { body, facts: { addr } },
    { transportConfig },
  );
  return { ...message, requests, openMap };
}

/**
 * The class is set only on pieces that are ready, so plain spans aren't counted.
 */
const widgetTexts = (container: Element) =>
  [...container.querySelectorAll(".qa-MessageViewer-AddressWidget-wrapper")].map(
    ({ textContent }) => textContent,
  );

// Each row holds a title, the body, the facts and the texts of the expected links, in document
// order. For "after its own beginning" the search takes the "B" at the end of "Baker, B" for a
// start, fails at the next node and has to begin again there from its first character. With two
// blanks in a row the match breaks at the second, since only a change of node may add white space.
test.each<[string, string, unknown[], string[]]>([
  [
    "over two nodes",
    `<p>At Baker Street 221b, <b>London</b> at 5</p>`,
    [toFact(STREET)],
    ["Baker Street 221b, ", "London"],
  ],
  [
    "over table cells",
    `<table><tr><td>Baker Street 221b,</td> <td>London</td></tr></table>`,
    [toFact(STREET)],
    ["Baker Street 221b,", "London"],
  ],
  [
    "with a line break for a blank",
    `<p>Baker Street\n221b, London.</p>`,
    [toFact(STREET)],
    ["Baker Street\n221b, London"],
  ],
  ["with a blank too many", `<p>Baker  Street 221b, London</p>`, [toFact(STREET)], []],
  ["after its own beginning", `<p>Baker, B<br>${STREET}</p>`, [toFact(STREET)], [STREET]],
  ["in a link", `<p><a href="/"><b>${STREET}</b></a></p>`, [toFact(STREET)], []],
  [
    "in a stylesheet",
    `<style>p { font-family: Georgia }</style><p>Georgia</p>`,
    [toFact("Georgia")],
    ["Georgia"],
  ],
  ["twice in one node", `<p>London, then London</p>`, [toFact("London")], ["London"]],
  ["alone outside of any element", `<br> London <br>In London`, [toFact("London")], [" London "]],
  [
    "with a shorter one inside",
    `<p>${STREET}</p><p>London</p>`,
    [toFact("London"), toFact(STREET)],
    [STREET, "London"],
  ],
  [
    "that is unsure, empty or odd",
    `<p>Rome, Oslo</p>`,
    [toFact("Rome", { weight: 39 }), toFact(""), toFact(" "), null],
    [],
  ],
])("an address %s", async (_title, body, addr, texts) => {
  // The last one tells when all answers are in.
  const { container } = show(`${body}<i>Utrecht</i>`, [...addr, toFact("Utrecht")]);
  // Turning text into links must not change what the message says, blanks included.
  const written = container.textContent;
  await vi.waitFor(() => expect(widgetTexts(container)).toEqual([...texts, "Utrecht"]));
  expect(container.textContent).toBe(written);
});

test("only places that are likely the ones meant become links", async () => {
  // The server's answers by name. A place needs an addressLocation, and besides it a precision or
  // inUserArea: "vague" lacks the second, "nowhere" the first.
  const places: Record<string, unknown> = {
    exact: { addressLocation: { precision: 1 } },
    near: { addressLocation: {}, inUserArea: true },
    vague: { addressLocation: {} },
    nowhere: { inUserArea: true },
  };
  // The empty elements put each name into a text node of its own.
  const body = `<p>${["vague", "failed", "nowhere", "exact", "near", "city"].join("<i></i>")}</p>`;
  const facts = [...Object.keys(places), "failed"].map((name) => toFact(name));
  // Gets the same answer as "vague", yet becomes a link because the fact itself names a city.
  const city = toFact("city", { geocoder_request: "ask vague", geo: { city: "Utrecht" } });
  const { container, requests } = show(body, [...facts, city], (address) => {
    // "failed" is not among the places, so it gets an error in place of data.
    const data = places[String(address).replace("ask ", "")];
    return data ? { data } : { error: "unknown" };
  });
  await vi.waitFor(() => expect(widgetTexts(container)).toEqual(["exact", "near", "city"]));
  // All addresses have to travel in a single request.
  expect(requests).toHaveLength(1);
});

test("an address in pieces lights up as one and opens on the map", async () => {
  // What is drawn below a resting pointer is lit from the start.
  await userEvent.hover(document.documentElement, { position: { x: 1, y: 500 } });
  const { container, openMap, metrics } = show(`<p>Baker Street 221b, <b>London</b></p>`, [
    toFact(STREET),
  ]);
  const pieces = () => [...container.querySelectorAll<HTMLElement>("[role=link]")];
  await vi.waitFor(() => expect(pieces()).toHaveLength(2));
  // The icon belongs to the last piece alone.
  expect(pieces().map((piece) => piece.querySelectorAll("svg").length)).toEqual([0, 1]);

  // Taken while nothing is hovered: a piece counts as lit when its classes differ from these, so
  // the test needn't know the name of the class.
  const plain = pieces().map(({ className }) => className);
  const areLit = () => pieces().map(({ className }, index) => className !== plain[index]);
  await userEvent.hover(pieces()[0] ?? container);
  await expect.poll(areLit).toEqual([true, true]);
  await userEvent.unhover(pieces()[0] ?? container);
  await expect.poll(areLit).toEqual([false, false]);

  // This result is dropped, so that the next call is left with the click alone.
  await metrics();
  pieces()[1]?.click();
  // Clicking "London" opens the whole address, with the location that the server gave.
  expect(openMap.mock.calls).toEqual([[`ask ${STREET}`, "7", { precision: 1 }]]);
  expect(await metrics()).toEqual(["Widgets: Geo widget: Link click"]);
});
