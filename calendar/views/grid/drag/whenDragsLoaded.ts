type DragCode = typeof import("./dragCode.ts");

let code: DragCode | undefined;
let loading: Promise<void> | undefined;

async function load(): Promise<void> {
  try {
    code = await import("./dragCode.ts");
  } catch {
    // Without it the grid can still be read; the next one that is drawn tries again.
    loading = undefined;
  }
}

/** For effects: a grid is drawn before the code of its drags is there. */
export function whenDragsLoaded(begin: (code: DragCode) => () => void): () => void {
  if (code) {
    return begin(code);
  }
  let isOver = false;
  let end = () => {};
  loading ??= load();
  loading.then(() => {
    if (code && !isOver) {
      end = begin(code);
    }
  });
  return () => {
    isOver = true;
    end();
  };
}
