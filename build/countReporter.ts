import type { Reporter, TestModule } from "vitest/node";

/** Closes a run with one line that scripts can read. */
export default class CountReporter implements Reporter {
  onTestRunEnd(modules: readonly TestModule[], errors: readonly unknown[]): void {
    const states = modules.flatMap((module) =>
      [...module.children.allTests()].map((test) => test.result().state),
    );
    const count = (state: string) => states.filter((each) => each === state).length;
    // A file that doesn't load has no tests, but it failed.
    const broken = modules.filter((module) => module.errors().length > 0).length + errors.length;
    console.log(`\n${count("passed")} passed, ${count("failed") + broken} failed`);
  }
}
