/** Somebody's real life, invented: what the played server keeps until it ends. */
export class SampleCalendar {}
