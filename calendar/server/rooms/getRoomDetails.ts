import type { Room } from "../../core/events/EventData.ts";
import type { ModelClient, ModelOptions } from "../models/ModelClient.ts";

/** What the directory knows of rooms, by address; it may lack some. */
export async function getRoomDetails(
  client: ModelClient,
  rooms: readonly Room[],
  options?: ModelOptions,
): Promise<ReadonlyMap<string, Room>> {
  if (rooms.length === 0) {
    return new Map();
  }
  const loginOrEmails = rooms.map(({ email }) => email).join(",");
  const { resources } = await client.ask("find-users-and-resources", { loginOrEmails }, options);
  return new Map(resources.map((room) => [room.email, room]));
}
