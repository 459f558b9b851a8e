/*
 * Tests the reducer on plain states, feeding the result of one action into the next, with no store
 * or page. The cases cover how items are numbered, how long avatars last and which lists count as
 * a zero suggest.
 */
import { expect, it } from "vitest";
import { emptySuggest, reduce } from "./reduce.ts";
import { getAvatar, getIsZeroSuggest } from "./selectors.ts";
import type { SentItem, State } from "./types.ts";

const start: State = { env: { darkTheme: false, device: "phone" }, suggest: emptySuggest };
const setData = (state: State, items: SentItem[]) =>
  reduce(state, { type: "@suggest/SET_DATA", payload: { items } });
const setAvatar = (state: State, email: string) =>
  reduce(state, { type: "@suggest/SET_AVATAR", payload: { email, avatar: { type: "image" } } });

const search: SentItem = { target: "history" };
const ann: SentItem = { target: "contact", id: "ann", email: "ann@a.test" };

it("numbers items without an id and versions from one counter", () => {
  // From version -1 the items get 0, 1 and 2, since 0 and the empty string count as no id; the
  // version takes the next number, 3.
  const first = setData(start, [search, { ...search, id: 0 }, { ...search, id: "" }]);
  expect(first.suggest).toMatchObject({ result: [0, 1, 2], version: 3 });
  const second = setData(first, [search, search]);
  expect(second.suggest).toMatchObject({ result: [4, 5], version: 6 });
  // Even an empty list uses up a number, for its version.
  expect(setData(second, []).suggest.version).toBe(7);
});

it("gives no item the id of another", () => {
  const sent = ["first", "second", "third"].map((showText) => ({ ...search, showText }));
  // The "1" sent last is reserved before numbers are given out, so the second item skips to 2.
  const { suggest } = setData(start, [...sent, { ...search, id: "1", showText: "native" }]);
  expect(suggest.result).toEqual([0, 2, 3, "1"]);
  const texts = suggest.result.map((id) => suggest.entities.items.get(String(id))?.showText);
  expect(texts).toEqual(["first", "second", "third", "native"]);
});

it("keeps avatars only of contacts in the list", () => {
  // The very same object must come back, because the store calls its listeners only for another
  // one.
  expect(setAvatar(start, "ann@a.test")).toBe(start);
  const withAvatar = setAvatar(setData(start, [ann]), "ann@a.test");
  const typeOf = (state: State) => getAvatar(state, { email: "ann@a.test" }).type;
  expect(typeOf(withAvatar)).toBe("image");
  const again = setData(withAvatar, [search, ann]);
  expect(typeOf(again)).toBe("image");
  // The empty list in between drops the avatar, so the returning contact has the monogram again.
  expect(typeOf(setData(setData(again, []), [ann]))).toBe("monogram");
  expect(setAvatar(again, "constructor")).toBe(again);
});

it("takes a list for a zero suggest unless it holds more than searches", () => {
  expect(getIsZeroSuggest(setData(start, []))).toBe(true);
  expect(getIsZeroSuggest(setData(start, [search, search]))).toBe(true);
  expect(getIsZeroSuggest(setData(start, [search, { target: "subject" }]))).toBe(false);
});
