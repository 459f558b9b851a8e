/*
 * While a chunk is rendered, cuts from the viewer's dictionaries the entries whose key the
 * viewer's other modules in that chunk don't mention. Modules are told apart by path, and keys are
 * searched for as plain text.
 */
import { type Plugin, parseAst } from "vite";

const VIEWER = /\/mail\/viewer\//;
const DICTIONARY = /\/mail\/viewer\/texts\//;

/** Leaves out of the message viewer's dictionaries what no component of the viewer names. */
export const usedTexts: Plugin = {
  name: "used-texts",
  renderChunk(chunk, { modules }) {
    const codeOf = (isWanted: (id: string) => boolean) =>
      Object.keys(modules)
        .filter(isWanted)
        .map((id) => modules[id]?.code ?? "");
    // A key counts as used only when it stands whole in double quotes: one put together at run
    // time would be dropped.
    const speakers = codeOf((id) => VIEWER.test(id) && !DICTIONARY.test(id)).join("\n");
    // Each dictionary is found by its exact rendered text. The replacement is a function, so that
    // a `$` in a text isn't read as a pattern.
    return codeOf((id) => DICTIONARY.test(id)).reduce(
      (code, dictionary) =>
        code.replace(dictionary, () => keep(dictionary, (key) => speakers.includes(`"${key}"`))),
      chunk,
    );
  },
};

/** A dictionary is an object of tables by key. */
function keep(dictionary: string, isKept: (key: string) => boolean): string {
  const entries = parseAst(dictionary)
    .body.flatMap((node) => (node.type === "VariableDeclaration" ? node.declarations : []))
    .flatMap(({ init }) => (init?.type === "ObjectExpression" ? init.properties : []))
    .map((table) => table.type === "Property" && table.value)
    .flatMap((table) => (table && table.type === "ObjectExpression" ? table.properties : []));
  // From last to first, so that the offsets of earlier entries stay right. The comma after an
  // entry goes with it: `{a:1,b:2}` without `a` is `{b:2}`, without `b` it is `{a:1,}`, which is
  // still valid.
  return entries.reduceRight(
    (code, entry) =>
      entry.type === "Property" && entry.key.type === "Identifier" && !isKept(entry.key.name)
        ? code.slice(0, entry.start) + code.slice(entry.end).replace(/^,/, "")
        : code,
    dictionary,
  );
}
