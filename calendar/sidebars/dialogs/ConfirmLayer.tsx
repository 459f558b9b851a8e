/*
 * Reads an offer from the address, shows its name in a question and adds the calendar only on
 * agreement. The dialog keeps no copy of the offer: name, feed address, id and token all come from
 * the query. Refusing just closes it.
 */
import { useEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { Confirm } from "../../common/Confirm.tsx";
import type { ModalScreenProps } from "../../common/panel/screenProps.ts";
import { useRouter } from "../../common/router.tsx";
import { layersActions } from "../../core/layers/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

/** Asks before a calendar that somebody offers, or a feed, is added. */
export function ConfirmLayer({ close }: ModalScreenProps) {
  const dispatch = useDispatch();
  const { location } = useRouter();
  const [isVisible, setVisible] = useState(false);
  // It appears with the kit's animation: that needs a hidden dialog first.
  useEffect(() => setVisible(true), []);

  const query = new URLSearchParams(location.search);
  const name = query.get("layer_name") ?? "";
  // A non-empty ics parameter makes it a feed; otherwise the calendar is named by layer_ids, with
  // private_token if there is one.
  const add = () => {
    const url = query.get("ics");
    dispatch(
      url
        ? layersActions.createFeed({ url, name })
        : layersActions.shareLayer({
            id: Number(query.get("layer_ids")),
            name,
            privateToken: query.get("private_token") ?? undefined,
          }),
    );
    // Closes at once, without waiting for the server's answer.
    close();
  };

  return (
    <Confirm
      visible={isVisible}
      text={Localizer.get("confirmAddingLayer", "text", { layerName: name })}
      disagreeText={Localizer.get("confirmAddingLayer", "disagree")}
      agreeText={Localizer.get("confirmAddingLayer", "agree")}
      onDisagreeClick={close}
      onAgreeClick={add}
    />
  );
}

export default ConfirmLayer;
