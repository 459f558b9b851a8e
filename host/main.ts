import type { AddressInfo } from "node:net";
import { createHost } from "./server.ts";

const host = createHost();
// Port 8025 is taken when the host already runs: then any free one will do.
host.once("error", () => host.listen(0, "localhost"));
host.on("listening", () => {
  console.log(`Read mail at http://localhost:${(host.address() as AddressInfo).port}/`);
});
host.listen(8025, "localhost");
