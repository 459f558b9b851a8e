import type { MeetingTimesRequest } from "../../core/suggest/meetingTimes.ts";
import type { ModelClient } from "../models/ModelClient.ts";

/** For the finder of meeting times and for the event's form. */
export class SuggestMeetingTimesApi {
  constructor(private readonly client: ModelClient) {}

  suggestMeetingTimes(request: MeetingTimesRequest) {
    return this.client.ask("suggest-meeting-times", request);
  }
}
