/** Longer addresses are refused on some roads. */
const LONGEST_ADDRESS = 950;

/** Groups the items of one report so that each group fits behind its address. */
export function cutIntoPieces(items: string[], addressLength: number): string[] {
  const limit = LONGEST_ADDRESS - addressLength;
  const pieces: string[] = [];
  let piece = "&$$=1";
  for (const item of items) {
    const short = item.length > limit ? `${item.slice(0, limit - 3)}...` : item;
    if (piece.length + short.length > limit) {
      pieces.push(piece);
      piece = "";
    }
    piece += short;
  }
  return [...pieces, piece];
}
