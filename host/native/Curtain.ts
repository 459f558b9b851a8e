/*
 * Plays the native side of the curtain page: it turns events of the page into notes on the phone.
 * A tapped service also leaves the list of notifications kept here, and the page gets what
 * remains. A shown story is reported as read a moment later.
 */
import { sampleNotifications } from "../curtain/sampleSession.ts";
import type { Phone } from "./Phone.ts";

const READING = 600;

/** The native screen under the services curtain: opens what is tapped there. */
export class Curtain {
  private notifications = sampleNotifications;

  constructor(private readonly phone: Phone) {}

  readonly native = {
    onEvent: (name: string, payload: unknown): void => {
      // Object() lets the id be read even from null, undefined or a string, without throwing.
      const { id }: { id?: string } = Object(payload);
      if (name === "serviceClick") {
        this.phone.notify(`Opens ${id}`);
        // filter() makes a new array, so the imported sample stays whole for the next curtain.
        this.notifications = this.notifications.filter((each) => each.id !== id);
        this.send("setServicesNotifications", this.notifications);
      } else if (name === "showStory") {
        this.phone.notify(`Shows the story “${id}”`);
        setTimeout(() => this.send("setStoryRead", id), READING);
      } else if (name === "externalLink") {
        this.phone.notify(`Opens ${payload}`);
      } else if (name === "fatalError") {
        this.phone.notify("The curtain is broken");
      }
    },
  };

  private send(name: string, payload: unknown): void {
    this.phone.call("curtain.onEvent", name, payload);
  }
}
