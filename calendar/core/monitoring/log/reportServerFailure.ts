import { rum } from "../rum.ts";
import { ErrorLogger } from "./ErrorLogger.ts";

/** A reply of the calendar server that tells of an error. */
export interface ServerFailure {
  /** Of the model. */
  name: string;
  reqid?: string | undefined;
  /** When the server replied. */
  time?: number | string | undefined;
  /** The server's version. */
  sver?: string | undefined;
  error?: unknown;
}

export function reportServerFailure(failure: ServerFailure, type = "handle"): void {
  const { reqid, time, sver, name } = failure;
  const { name: errorName }: { name?: string } = Object(failure.error);
  const error = new Error(errorName ?? type);
  ErrorLogger.error(type, { reqid, time, sver, name, error });
  rum.logError(
    {
      type,
      level: rum.ERROR_LEVEL.ERROR,
      additional: { reqid, time, sver, name, error: JSON.stringify(failure.error ?? error) },
    },
    error,
  );
}
