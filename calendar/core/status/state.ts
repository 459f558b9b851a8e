import type { Features, ResourceValidationConfig } from "../runtime/AppConfigValues.ts";

export interface AppStatusState {
  readonly readOnly: boolean;
  /** Uids of the server's notices. */
  readonly notifications: readonly string[];
  /** Only the mobile application sets it: in a browser it is never true. */
  readonly offline: boolean;
  readonly resourceValidationConfig: ResourceValidationConfig;
  readonly corporateLayers: readonly number[];
  readonly eventsToDisableAddButton: readonly number[];
  readonly features: Features;
}
