import { createAppStore } from "./createAppStore.ts";

let isStarted = false;

async function startFormSagas(): Promise<void> {
  const { formSagaGroups } = await import("./formSagaGroups.ts");
  if (isStarted) {
    return;
  }
  isStarted = true;
  const store = createAppStore();
  for (const group of formSagaGroups) {
    store.runSaga(group);
  }
}

/** Loads a screen together with the sagas of forms: they listen before it is drawn. */
export const withFormSagas =
  <Screen>(load: () => Promise<Screen>) =>
  async (): Promise<Screen> => {
    const [screen] = await Promise.all([load(), startFormSagas()]);
    return screen;
  };
