import { useSelector } from "react-redux";
import { isReadOnly } from "../../core/status/selectors.ts";
import { useEventForm } from "../prompts/useEventForm.ts";

/** An existing event is saved only when there is something to save; one that is added, always. */
export function useSubmitDisabled(): boolean {
  const { rights, editing } = useEventForm();
  const readOnly = useSelector(isReadOnly);
  const isIdle = editing && !rights.canAttach && (!editing.isChanged || editing.deleting);
  return readOnly || Boolean(isIdle);
}
