/*
 * Checks how a list of stories is ordered, merged by id and marked as read.
 */
import { expect, test } from "vitest";
import { markRead, toStories } from "./stories.ts";

const story = (id: string, image: string) => ({ id, image, read: false });

test("whole numbers come first, a repeated id keeps its first place with the later story", () => {
  const stories = toStories([story("b", "1"), story("10", "2"), story("2", "3"), story("b", "4")]);
  expect(stories.map(({ id, image }) => [id, image])).toEqual([
    ["2", "data:image/png;base64,3"],
    ["10", "data:image/png;base64,2"],
    ["b", "data:image/png;base64,4"],
  ]);
  // The number 10 finds the id "10" because both are compared as strings; that story now stands
  // second.
  expect(markRead(stories, 10).map(({ read }) => read)).toEqual([false, true, false]);
});
