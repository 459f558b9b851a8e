import type { ViewerPlugin } from "../../plugin.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";
import { isAnchor, isElement, isTextNode, traverseDOMDepthFirst } from "../shared/nodes.ts";
import { findNodesWithFact } from "./findNodesWithFact.ts";
import type { Storage } from "./Storage.ts";
import { setupFactWidget } from "./setupFactWidget.ts";
import { sortFacts } from "./sortFacts.ts";
import { type AddressFact, isAddressFact } from "./types.ts";

interface FactsPlugin extends ViewerPlugin {
  readonly storage: Storage;
  readonly minWeight: number;
}

/** Finds the addresses of the message in its text and makes widgets of them. */
export function addressTransformer(
  body: Node,
  plugin: FactsPlugin,
  widgetsEngine: WidgetsEngine,
): void {
  const facts = sortFacts(selectFacts(plugin));
  if (facts.length === 0) {
    return;
  }
  const nodes = getTextNodes(body, (node) => isAnchor(node) || holdsNoPlainText(node));
  // Before the first change: each change replaces nodes that other addresses may stand in.
  const found = facts.map((fact) => ({ fact, matches: findNodesWithFact(nodes, fact.geo_addr) }));
  for (const { fact, matches } of found) {
    for (const pieces of matches) {
      const widgets = setupFactWidget(pieces, (node) => widgetsEngine.registerWidget(plugin, node));
      plugin.storage.setupAddress(fact, widgets);
    }
  }
}

function selectFacts({ storage, minWeight }: FactsPlugin): AddressFact[] {
  const facts = new Map<string, AddressFact>();
  for (const fact of storage.facts?.addr ?? []) {
    if (isAddressFact(fact) && !facts.has(fact.geo_addr)) {
      facts.set(fact.geo_addr, fact);
    }
  }
  return [...facts.values()].filter(({ weight = 0 }) => weight >= minWeight);
}

function getTextNodes(root: Node, skipChecker: (node: Node) => boolean): Text[] {
  const nodes: Text[] = [];
  const collect = (node: Node) => isTextNode(node) && nodes.push(node);
  traverseDOMDepthFirst(root, isTextNode, collect, skipChecker);
  return nodes;
}

/** A container inside these would spoil a stylesheet, a drawing or a field. */
function holdsNoPlainText(node: Node): boolean {
  return isElement(node) && node.matches("style, svg, math, select, textarea");
}
