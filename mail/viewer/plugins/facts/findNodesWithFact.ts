import type { FactPiece } from "./types.ts";

const isSpace = (character: string) => /\s/.test(character);

/** Every place where the address stands in the text, also when it runs on through several nodes. */
export function findNodesWithFact(nodes: readonly Text[], address: string): FactPiece[][] {
  const matches: FactPiece[][] = [];
  let pieces: FactPiece[] = [];
  let position = 0;

  for (const node of nodes) {
    const text = node.data;
    let offset = 0;
    while (offset < text.length) {
      const isContinued = pieces.length > 0;
      const nodeStart = isContinued ? offset : text.indexOf(address.charAt(0), offset);
      if (nodeStart < 0) {
        break;
      }
      [position, offset] = follow(address, position, text, nodeStart);
      const isFullMatch = text.slice(nodeStart, offset).trim() === text.trim();
      const piece = { node, nodeStart, nodeEnd: offset, isFullMatch };

      if (position < address.length && offset === text.length) {
        pieces.push(piece);
        continue;
      }
      if (position === address.length) {
        matches.push([...pieces, piece]);
      } else if (isContinued) {
        // What began in an earlier node was something else; this one may still hold all of it.
        offset = 0;
      }
      pieces = [];
      position = 0;
    }
  }
  return matches;
}

/** Goes on in both texts for as long as they agree, and tells how far it came. */
function follow(
  address: string,
  position: number,
  text: string,
  offset: number,
): [position: number, offset: number] {
  // Only the change from one node to the next may add or drop white space.
  while (address.charAt(position) !== text.charAt(offset)) {
    if (isSpace(address.charAt(position))) {
      position += 1;
    } else if (isSpace(text.charAt(offset))) {
      offset += 1;
    } else {
      break;
    }
  }
  while (position < address.length && offset < text.length) {
    const wanted = address.charAt(position);
    const found = text.charAt(offset);
    if (wanted !== found && !(isSpace(wanted) && isSpace(found))) {
      break;
    }
    position += 1;
    offset += 1;
  }
  return [position, offset];
}
