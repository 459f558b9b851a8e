import { useSelector } from "react-redux";
import type { Action } from "redux";
import type { FormCallbacks } from "../../core/events/actions.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import { useRequest } from "../../core/store/useRequest.ts";

/** Sends a form's values and waits for the server's yes. While nothing can be changed it refuses. */
export function useLayerRequest<Values>(
  makeAction: (request: FormCallbacks & { values: Values }) => Action<string>,
): (values: Values) => Promise<void> {
  const readOnly = useSelector(isReadOnly);
  const send = useRequest<Values, void>((values, resolveForm, rejectForm) =>
    makeAction({ values, resolveForm, rejectForm }),
  );
  return (values) => (readOnly ? Promise.reject() : send(values));
}
