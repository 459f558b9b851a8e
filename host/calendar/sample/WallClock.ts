import { sampleZone } from "../sampleConfig.ts";
import { fromText, MINUTE } from "./time.ts";

/** Turns moments of the real clock into what the clock on the owner's wall shows, and back. */
export class WallClock {
  /** Minutes; positive west of Greenwich. */
  private offset = sampleZone.timezoneOffset;

  constructor(readonly getTime: () => number) {}

  get now(): number {
    return this.fromClock(this.getTime());
  }

  readonly fromClock = (time: number) => time - this.offset * MINUTE;
  readonly toClock = (time: number) => time + this.offset * MINUTE;

  /** The pages send milliseconds of the real clock, their digits, or local texts. */
  read(moment: number | string): number {
    return /^-?\d+$/.test(String(moment))
      ? this.fromClock(Number(moment))
      : fromText(String(moment));
  }

  /** Gives how far the hands move. */
  moveTo(offset: number): number {
    const shift = (this.offset - offset) * MINUTE;
    this.offset = offset;
    return shift;
  }
}
