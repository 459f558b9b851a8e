export type Kind = "client" | "uncaught" | "external" | "script";

export type Additional = Record<string, unknown>;

/** What a page may set for its error counter. */
export interface ErrorSettings {
  counterUrl: string;
  beacon: boolean;
  project: string;
  page?: string;
  env?: string;
  experiments: string[];
  additional: Additional;
  platform?: string;
  region?: string;
  dc?: string;
  version?: string;
  zelmaruid?: string;
  coordinates_gp?: string;
  /** True stands for the page's address. */
  referrer?: string | boolean | (() => string);
  host?: string;
  service?: string;
  loggedin?: boolean;
  reqid?: string;
  slots?: string[];
  preventError: boolean;
  unhandledRejection: boolean;
  uncaughtException: boolean;
  resourceFails: boolean;
  debug: boolean;
  /** Milliseconds after which the page reports nothing more; -1 for never. */
  pageMaxAge?: number;
  initTimestamp?: number;
  limits: Partial<Record<Kind, number>>;
  silent: Partial<Record<Kind, number>>;
  filters: Partial<Record<"url" | "message" | "stack", Record<string, string | RegExp>>>;
  onError?(error: NormalizedError): void;
  transform?(error: NormalizedError): NormalizedError | undefined;
  throttleSend?: number;
  blocker?: boolean | number;
}

/** What every report becomes. */
export interface NormalizedError {
  file?: string | undefined;
  line?: number | undefined;
  col?: number | undefined;
  stack?: string | undefined;
  message?: string | undefined;
  additional?: Additional | undefined;
  external?: string;
  externalCustom?: string;
  /** The kind of a caught error; a custom report's own type. */
  type?: string;
  block?: string;
  method?: string;
  level?: string;
  page?: string;
  service?: string;
  source?: string;
  sourceMethod?: string;
  coordinates_gp?: string;
  /** For this report only. */
  settings?: Partial<ErrorSettings>;
  path?: string;
}

/** An error event, an error object, or what was made up in their place. */
export interface CaughtError extends NormalizedError {
  filename?: string;
  fileName?: string;
  lineno?: number;
  lineNumber?: number;
  colno?: number;
  colNumber?: number;
  error?: unknown;
  preventDefault?(): void;
}
