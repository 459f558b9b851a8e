/** Where the items of a list stand. All of it follows from their heights: nothing is ever measured. */
export interface ItemPlaces {
  /** How high the list is before each item, and at its end. */
  tops: readonly number[];
  /** So many of the first items are not drawn yet: they would push away what is read. */
  held: number;
  /** Above the first item. */
  emptyListHeight: number;
}

export function getTops<Item>(
  items: readonly Item[],
  getItemHeight: (item: Item) => number,
): readonly number[] {
  const tops = [0];
  for (const item of items) {
    tops.push((tops[tops.length - 1] ?? 0) + getItemHeight(item));
  }
  return tops;
}

/** Among the drawn ones. */
const getTop = ({ tops, held }: ItemPlaces, index: number): number =>
  (tops[index] ?? 0) - (tops[held] ?? 0);

/** The scroll position at which the item stands at the top of the view. */
export const getItemPosition = (places: ItemPlaces, index: number): number =>
  places.emptyListHeight + getTop(places, Math.max(index, places.held));

/** The last scroll position: even the last item can stand at the top. */
export function getLastPosition(places: ItemPlaces): number {
  const { tops } = places;
  const end = tops[tops.length - 1];
  return getItemPosition(places, tops.indexOf(end ?? 0) - 1);
}

/** The height of all that is drawn. */
export const getContentHeight = (places: ItemPlaces): number =>
  getItemPosition(places, places.tops.length - 1);

/** The items in sight: the first one, and the one after the last. */
export function getShownRange(
  places: ItemPlaces,
  scrollTop: number,
  height: number,
): readonly [from: number, to: number] {
  const count = places.tops.length - 1;
  let from = places.held;
  while (from < count && getTop(places, from + 1) <= scrollTop) {
    from += 1;
  }
  let to = from;
  while (to < count && getItemPosition(places, to) < scrollTop + height) {
    to += 1;
  }
  return [from, to];
}
