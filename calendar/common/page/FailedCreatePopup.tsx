import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { draftActions } from "../../core/events/actions.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { getShowDateQuery } from "../router.tsx";

/** In the place of a new event's form that didn't come: at its address no other one could be begun. */
export function FailedCreatePopup() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(draftActions.resetDraft());
    dispatch(showErrorNotification());
    appHistory.replace({
      pathname: appHistory.location.pathname.replace(/\/create$/, ""),
      search: toSearch({ ...getShowDateQuery() }),
    });
  }, [dispatch]);
  return null;
}
