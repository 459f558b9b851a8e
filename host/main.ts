import type { Server } from "node:http";
import { createHosts, getAddress } from "./server.ts";

const { mail, calendar } = createHosts();
start(mail, 8025, "Read mail");
start(calendar, 8026, "Plan your days");

function start(server: Server, port: number, invitation: string): void {
  // The port is taken when the host already runs: then any free one will do.
  server.once("error", () => server.listen(0, "localhost"));
  server.on("listening", () => {
    console.log(`${invitation} at ${getAddress(server)}`);
  });
  server.listen(port, "localhost");
}
