import {
  Map as ImmutableMap,
  Set as ImmutableSet,
  isRecord,
  List,
  OrderedMap,
  OrderedSet,
} from "immutable";
import type { Transform } from "./SlicePersistor.ts";

/** Told apart by its place in a list: so classes keep their places, and new ones come last. */
type RecordClass = new (data: never) => object;

const RECORD = "ImmutableRecord";

/** The ordered kinds first: they count as their plain ones, too. */
const collections: {
  type: string;
  is(value: unknown): boolean;
  make(data: Iterable<[unknown, unknown]>): unknown;
}[] = [
  { type: "ImmutableOrderedMap", is: OrderedMap.isOrderedMap, make: OrderedMap },
  { type: "ImmutableMap", is: ImmutableMap.isMap, make: ImmutableMap },
  { type: "ImmutableOrderedSet", is: OrderedSet.isOrderedSet, make: OrderedSet },
  { type: "ImmutableSet", is: ImmutableSet.isSet, make: ImmutableSet },
  { type: "ImmutableList", is: List.isList, make: List },
];

/** Turns immutable collections and the given kinds of records into text and back. */
export function createTransform(records: RecordClass[]): Transform {
  const mark = (value: unknown): unknown => {
    if (isRecord(value)) {
      const place = records.findIndex((each) => value instanceof each);
      return { data: value.toObject(), __serializedType__: RECORD, __serializedRef__: place };
    }
    const kind = collections.find(({ is }) => is(value));
    return kind ? { data: [...Object(value)], __serializedType__: kind.type } : value;
  };

  const revive = (_: string, value: unknown): unknown => {
    const { data, __serializedType__: type, __serializedRef__: place } = Object(value);
    if (type === undefined) {
      return value;
    }
    const RecordType = records[place];
    return type === RECORD && RecordType
      ? Reflect.construct(RecordType, [data])
      : collections.find((each) => each.type === type)?.make(data);
  };

  return {
    write: (value) =>
      JSON.stringify(value, function (this: unknown, key) {
        // The second argument has lost its kind already: `toJSON` made it plain.
        return mark(Object(this)[key]);
      }),
    read: (text) => JSON.parse(String(text), revive),
  };
}
