import { Map as ImmutableMap } from "immutable";

type Index = ImmutableMap<string, unknown>;

/** The paths under which an index keeps an item, each ending with the item's uuid. */
export type Places<Item> = (item: Item) => string[][];

interface Identified {
  readonly uuid: string;
}

/**
 * Takes items out of all indexes, and puts others in or in place of those of the same uuid. What is
 * removed leaves the places of the item that the state holds, wherever the given one would lie.
 * Branches that nothing touched stay the same objects, so that nothing is drawn for them again.
 */
export function replaceIndexed<
  Item extends Identified,
  Name extends string,
  State extends { [Key in Name]: Index } & { byUuid: ImmutableMap<string, Item> },
>(
  state: State & { readonly byUuid: ImmutableMap<string, Item> },
  removed: Iterable<Identified>,
  added: Iterable<NoInfer<Item>>,
  indexes: { [Key in Name]: Places<Item> },
): State {
  const changes = new Map<string, Item | undefined>();
  for (const { uuid } of removed) {
    changes.set(uuid, undefined);
  }
  for (const item of added) {
    changes.set(item.uuid, item);
  }
  const next = { ...state };
  const exchanged = [...changes].filter(([uuid, item]) => state.byUuid.get(uuid) !== item);
  next.byUuid = edit(
    state.byUuid,
    exchanged.map(([uuid, item]) => ({ path: [uuid], item })),
  );
  for (const name in indexes) {
    const getPlaces = indexes[name];
    const moves = exchanged.flatMap(([uuid, item]) =>
      getMoves(state.byUuid.get(uuid), item, getPlaces),
    );
    next[name] = edit(state[name], moves);
  }
  return exchanged.length > 0 ? next : state;
}

interface Move {
  path: string[];
  /** Nothing takes out what is there. */
  item: unknown;
}

/** Where it stays the item is exchanged in its place: its order among the others must not change. */
function getMoves<Item>(
  held: Item | undefined,
  item: Item | undefined,
  getPlaces: Places<Item>,
): Move[] {
  const paths = item ? getPlaces(item) : [];
  const kept = new Set(paths.map(String));
  const left = held ? getPlaces(held).filter((path) => !kept.has(String(path))) : [];
  return [
    ...left.map((path) => ({ path, item: undefined })),
    ...paths.map((path) => ({ path, item })),
  ];
}

/** Each branch is opened once, however many items go into it; an emptied one goes. */
function edit<Tree extends ImmutableMap<unknown, unknown>>(
  tree: Tree,
  moves: Move[],
  level = 0,
): Tree {
  return tree.withMutations((branches) => {
    for (const [key, group] of groupByKey(moves, level)) {
      const [first] = group;
      let value = first?.item;
      if (first && level < first.path.length - 1) {
        const branch = branches.get(key);
        const edited = edit(ImmutableMap.isMap(branch) ? branch : ImmutableMap(), group, level + 1);
        value = edited.size > 0 ? edited : undefined;
      }
      if (value === undefined) {
        branches.delete(key);
      } else {
        branches.set(key, value);
      }
    }
  });
}

function groupByKey(moves: Move[], level: number): Map<string | undefined, Move[]> {
  const groups = new Map<string | undefined, Move[]>();
  for (const move of moves) {
    const group = groups.get(move.path[level]);
    if (group) {
      group.push(move);
    } else {
      groups.set(move.path[level], [move]);
    }
  }
  return groups;
}
