const STEP = 0.001;
/** After a pause of the page a movement goes on where it was. */
const LONGEST_FRAME = 0.034;
const REST_DISTANCE = 0.001;
const REST_VELOCITY = 0.02;

/** A value that moves to its end as if a spring drew it, and rests exactly there. */
export class Spring {
  /** Told at every step. */
  onStep: (() => void) | undefined;

  private readonly stiffness: number;
  private readonly damping: number;
  private currentValue: number;
  private endValue: number;
  private velocity = 0;
  private frame = 0;
  private lastTime = 0;

  constructor(tension: number, friction: number, value: number) {
    // The scale on which a tension of 230 with a friction of 24 comes to rest without passing the end.
    this.stiffness = 3.62 * (tension - 30) + 194;
    this.damping = 3 * (friction - 8) + 25;
    this.currentValue = value;
    this.endValue = value;
  }

  getCurrentValue(): number {
    return this.currentValue;
  }

  setEndValue(value: number): void {
    this.endValue = value;
    if (!this.frame && value !== this.currentValue) {
      this.lastTime = performance.now();
      this.frame = requestAnimationFrame(this.advance);
    }
  }

  stop(): void {
    cancelAnimationFrame(this.frame);
    this.frame = 0;
  }

  private advance = (time: number): void => {
    const duration = Math.min(Math.max((time - this.lastTime) / 1000, STEP), LONGEST_FRAME);
    this.lastTime = time;
    for (let passed = 0; passed < duration; passed += STEP) {
      const distance = this.endValue - this.currentValue;
      this.velocity += (this.stiffness * distance - this.damping * this.velocity) * STEP;
      this.currentValue += this.velocity * STEP;
    }
    const isAtRest =
      Math.abs(this.endValue - this.currentValue) < REST_DISTANCE &&
      Math.abs(this.velocity) < REST_VELOCITY;
    if (isAtRest) {
      this.currentValue = this.endValue;
      this.velocity = 0;
    }
    this.frame = isAtRest ? 0 : requestAnimationFrame(this.advance);
    this.onStep?.();
  };
}
