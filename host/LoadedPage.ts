import type { CDPSession, Page } from "playwright";

interface Point {
  x: number;
  y: number;
}

/** A selector touches the middle of its first element, scrolled into view. */
type Target = string | Point;

/** A built page in a real browser, driven as the native application and a finger drive it. */
export class LoadedPage {
  /** Uncaught errors of the page. */
  readonly errors: string[] = [];

  constructor(
    readonly view: Page,
    private readonly devTools: CDPSession,
  ) {
    view.on("pageerror", (error) => this.errors.push(error.message));
  }

  /** Runs a page function by its name, such as "thread.addMessages"; arguments travel as JSON. */
  call(name: string, ...args: unknown[]): Promise<unknown> {
    return this.view.evaluate(`${name}(${args.map((arg) => JSON.stringify(arg)).join(",")})`);
  }

  /** Argument lists of the calls of one method of the native object. */
  calls(method: string): Promise<unknown[][]> {
    return this.view.evaluate(
      (wanted) => window.nativeCalls.filter(([name]) => name === wanted).map(([, args]) => args),
      method,
    );
  }

  /** Every message sent to `mail`, as [name, arguments]. */
  async messages(): Promise<[name: string, args: unknown[]][]> {
    return (await this.calls("onEvent")) as [string, unknown[]][];
  }

  /** Argument lists of the messages of one name. */
  async sent(name: string): Promise<unknown[][]> {
    return (await this.messages()).filter(([each]) => each === name).map(([, args]) => args);
  }

  async tap(target: Target): Promise<void> {
    await this.hold(target, 0);
  }

  async hold(target: Target, milliseconds: number): Promise<void> {
    await this.touch("touchStart", await this.locate(target));
    await this.view.waitForTimeout(milliseconds);
    await this.touch("touchEnd");
  }

  /** One finger from the target by a distance, in steps of about one display frame. */
  async drag(target: Target, distance: Point, milliseconds = 160): Promise<void> {
    const from = await this.locate(target);
    await this.touch("touchStart", from);
    await this.glide(milliseconds, (part) => [
      { x: from.x + distance.x * part, y: from.y + distance.y * part },
    ]);
    await this.touch("touchEnd");
  }

  /** Two fingers side by side, their distance changing from one width to the other. */
  async pinch(target: Target, fromWidth: number, toWidth: number): Promise<void> {
    const { x, y } = await this.locate(target);
    const fingers = (width: number) => [
      { x: x - width / 2, y },
      { x: x + width / 2, y },
    ];
    await this.touch("touchStart", ...fingers(fromWidth));
    await this.glide(160, (part) => fingers(fromWidth + (toWidth - fromWidth) * part));
    await this.touch("touchEnd");
  }

  /** Until another control may be pressed on the same spot. */
  async pause(): Promise<void> {
    await this.view.waitForTimeout(500);
  }

  /** All presses from now on follow at once, however slow the machine is. */
  async hurry(): Promise<void> {
    await this.view.evaluate(() => {
      Object.defineProperty(Event.prototype, "timeStamp", { value: performance.now() + 1000 });
    });
  }

  /** One raw touch event with the points that are down after it. */
  async touch(type: "touchStart" | "touchMove" | "touchEnd", ...points: Point[]): Promise<void> {
    const touchPoints = points.map((point, id) => ({ ...point, id }));
    await this.devTools.send("Input.dispatchTouchEvent", { type, touchPoints });
  }

  private async glide(milliseconds: number, at: (part: number) => Point[]): Promise<void> {
    const steps = Math.max(1, Math.round(milliseconds / 16));
    for (let step = 1; step <= steps; step++) {
      await this.touch("touchMove", ...at(step / steps));
      await this.view.waitForTimeout(16);
    }
  }

  private async locate(target: Target): Promise<Point> {
    if (typeof target !== "string") {
      return target;
    }
    const element = this.view.locator(target).first();
    await element.scrollIntoViewIfNeeded();
    const box = await element.boundingBox();
    if (!box) {
      throw new Error(`Nothing to touch: ${target} isn't visible`);
    }
    return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  }
}
