import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Confirm } from "../../common/Confirm.tsx";
import type { ModalScreenProps } from "../../common/panel/screenProps.ts";
import { useBackStep } from "../../common/useBackStep.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { formatTimezone } from "../../core/timezones/formatTimezone.ts";

/** Offers the zone of the place where the user is: once, whatever the answer. */
export function ConfirmTimezone({ close }: ModalScreenProps) {
  const dispatch = useDispatch();
  const { geoTimezoneId: tz = "" } = AppConfig.date;
  const zone = useSelector(({ timezones }: CalendarState) => timezones.get(tz));
  const [isVisible, setVisible] = useState(false);

  useEffect(() => {
    if (tz) {
      setVisible(true);
      dispatch(settingsActions.updateSettings({ values: { lastOfferedGeoTz: tz } }));
    }
  }, [dispatch, tz]);
  // Desktops keep the question in their history: the next step back would lead to it again.
  useBackStep(Environment.isTouch && zone !== undefined, close);

  // Anybody may write this dialog into an address, also of a page that knows no place.
  if (!zone) {
    return null;
  }
  const accept = () => {
    close();
    dispatch(settingsActions.updateSettings({ values: { tz }, options: { notify: true } }));
  };
  return (
    <Confirm
      visible={isVisible}
      text={Localizer.get("confirmTimezone", "text", { timezone: formatTimezone(zone) })}
      disagreeText={Localizer.get("common", "disagree")}
      agreeText={Localizer.get("common", "agree")}
      onDisagreeClick={close}
      onAgreeClick={accept}
    />
  );
}

export default ConfirmTimezone;
