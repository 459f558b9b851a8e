import { appHistory } from "../router/appHistory.ts";
import { queryParams, toSearch } from "../router/queryParams.ts";

const NAME = "persistForm";

/**
 * Whoever leaves the page with a half-written event sets it: the address comes back from the login
 * page, and with it the typed text.
 */
export const formPersistFlag = {
  persist: (): void => queryParams.update(NAME, 1),

  isPersisted: (): boolean => Boolean(queryParams.get(NAME)),

  /** Tells the router, too: addresses made from its location would bring the flag back. */
  cancelPersist(): void {
    if (formPersistFlag.isPersisted()) {
      const { [NAME]: _, ...others } = queryParams.getAll();
      appHistory.replace({ ...appHistory.location, search: toSearch(others) });
    }
  },
};
