/*
 * Checks when a lost login sends the page to the login address, and which return address goes
 * along. Each test loads the module afresh over stubbed globals, calls the function it exports and
 * looks at the one shared mock that stands for navigation.
 */
import { beforeEach, expect, it, vi } from "vitest";

const lostLogin = { code: "AUTH_NO_AUTH" };
const assign = vi.fn();

/** The page's values are read when its modules load. */
async function loadWith(session: object) {
  const location = {
    origin: "https://calendar.example",
    pathname: "/event",
    search: "?uid=5&name=a",
    hash: "#part",
    assign,
  };
  const history = {
    state: null,
    // Keeps the fake location in step with a replaced address, as a browser does, so that code
    // reading the query afterwards sees the change.
    replaceState: (_state: unknown, _title: string, address: string) => {
      location.search = new URL(address, location.origin).search;
    },
  };
  const config = { urls: { idoraAuth: "https://login.example/?from=calendar" } };
  vi.stubGlobal("location", location);
  vi.stubGlobal("history", history);
  vi.stubGlobal("window", { location, history, addEventListener() {}, Nira: { session, config } });
  const { redirectToLogin } = await import("./redirectToLogin.ts");
  return redirectToLogin;
}

beforeEach(() => {
  // Without the reset a test would get the modules that an earlier one loaded, with that test's
  // user.
  vi.resetModules();
  assign.mockClear();
  // Vitest runs the returned function after each test.
  return () => vi.unstubAllGlobals();
});

it("comes back to the same address, for any user, with what was typed", async () => {
  const redirectToLogin = await loadWith({ uid: "5" });
  await redirectToLogin({ code: "OTHER" });
  await redirectToLogin(undefined);
  expect(assign).not.toHaveBeenCalled();

  await redirectToLogin(lostLogin);
  // The uid is gone from the query, the name stays and the persist flag has joined it.
  const retpath = encodeURIComponent("https://calendar.example/event?name=a&persistForm=1");
  expect(assign).toHaveBeenCalledExactlyOnceWith(
    `https://login.example/?from=calendar&retpath=${retpath}`,
  );
});

it("leaves pages without a user alone", async () => {
  await (await loadWith({}))(lostLogin);
  expect(assign).not.toHaveBeenCalled();
});
