/*
 * Starts the mail and calendar hosts on localhost, with a temporary folder that lives as long as
 * the process. `createHosts` gets the folder and returns both servers, and `start` then makes each
 * listen and prints its address. The clean-up is registered before the servers exist, so the
 * folder is removed even if starting them fails with an error.
 */
import { mkdtempSync, rmSync } from "node:fs";
import type { Server } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createHosts, getAddress } from "./server.ts";

const folder = mkdtempSync(join(tmpdir(), "mail-web-views-"));
// Handlers of "exit" can't wait for anything asynchronous, hence `rmSync`. `force` keeps it quiet
// if the folder is already gone.
process.once("exit", () => rmSync(folder, { recursive: true, force: true }));
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) {
  // By default these signals end the process without an "exit" event, and the folder would stay
  // behind. Calling `process.exit` brings the handler above into play.
  process.on(signal, () => process.exit());
}

const { mail, calendar } = createHosts(folder);
start(mail, 8025, "Read mail");
start(calendar, 8026, "Plan your days");

/**
 * Both listeners are attached before `listen`. The error handler works once: if 8025 is taken,
 * port 0 lets the system choose a free one, and a second error is not caught here.
 */
function start(server: Server, port: number, invitation: string): void {
  // The port is taken when the host already runs: then any free one will do.
  server.once("error", () => server.listen(0, "localhost"));
  // A failed attempt emits no "listening", so only the port that was really obtained is printed,
  // read from the server rather than from `port`.
  server.on("listening", () => {
    console.log(`${invitation} at ${getAddress(server)}`);
  });
  server.listen(port, "localhost");
}
