import { expect, it } from "vitest";
import { EventBus } from "./eventBus.ts";

it("calls listeners in order, also when one of them removes itself or adds another", () => {
  const bus = new EventBus<{ tap: [x: number, y: number] }>();
  const heard: string[] = [];
  const once = (x: number) => {
    heard.push(`once ${x}`);
    bus.off("tap", once);
    bus.on("tap", () => heard.push("late"));
  };
  bus.on("tap", once);
  bus.on("tap", (x, y) => heard.push(`always ${x} ${y}`));

  bus.emit("tap", 1, 2);
  expect(heard).toEqual(["once 1", "always 1 2"]);
  bus.emit("tap", 3, 4);
  expect(heard.slice(2)).toEqual(["always 3 4", "late"]);
});

it("removes one registration at a time, and none for a stranger", () => {
  const bus = new EventBus<{ tap: [] }>();
  let calls = 0;
  const listener = () => calls++;
  bus.on("tap", listener);
  bus.on("tap", listener);
  bus.off("tap", () => calls++);
  bus.off("tap", listener);
  bus.emit("tap");
  expect(calls).toBe(1);
});
