import type { EventNotification } from "../../core/events/EventData.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";

type Channel = EventNotification["channel"];

/** Those that reach the user, and the one that is chosen already. */
export const getChannels = (chosen: Channel): Channel[] =>
  (["email", "sms", "qorb", "display"] as const).filter((channel) => {
    switch (channel) {
      case chosen:
        return true;
      case "sms":
        return AppConfig.user.phone;
      case "qorb":
        return AppConfig.domainConfig.enableQorbChannel;
      default:
        return true;
    }
  });
