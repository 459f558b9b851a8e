/*
 * Shows the secret address of a calendar to copy and, outside read-only mode, a link in the tip
 * for replacing it. Replacing asks first and then dispatches createToken for the layer. Nothing is
 * updated locally: the address is computed from the layer prop, so a new one appears when the
 * layer arrives with its new token.
 */
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Confirm } from "../../common/Confirm.tsx";
import { SidebarsFormField } from "../../common/panel/layout.tsx";
import { layersActions } from "../../core/layers/actions.ts";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { getSettings } from "../../core/settings/selectors.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import { I18N } from "../../core/texts/I18N.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { CopyInput } from "../../event/controls/CopyInput.tsx";
import { Link } from "../../kit/wrappers/index.ts";
import { getSecretAddress } from "./layerLinks.ts";

/** The address that shows everything in the calendar. */
export function LayerSecret({ layer }: { layer: LayerRecord }) {
  const settings = useSelector(getSettings);
  // Read from the store and not passed down, and it removes the reset link altogether while
  // copying still works.
  const readOnly = useSelector(isReadOnly);
  return (
    <SidebarsFormField
      title={Localizer.get("layer", "title_secretUrl")}
      tip={
        <>
          <div>{Localizer.get("layer", "description_secretUrl")}</div>
          {!readOnly && <SecretReset layer={layer} />}
        </>
      }
    >
      <CopyInput text={getSecretAddress(layer, settings)} />
    </SidebarsFormField>
  );
}

/**
 * A component of its own, so the state of the question belongs to the link and goes away with it.
 */
function SecretReset({ layer: { id } }: { layer: LayerRecord }) {
  const dispatch = useDispatch();
  const [isAsking, setAsking] = useState(false);
  // Shared by all three ways out of the question: declining, agreeing and clicking outside.
  const stopAsking = () => setAsking(false);
  return (
    <div>
      <I18N keyset="layer" loc="resetSecretUrl">
        <Link data-ref="link" onClick={() => setAsking(true)} />
      </I18N>
      <Confirm
        autoclosable
        visible={isAsking}
        text={Localizer.get("layer", "resetSecretUrlConfirmText")}
        disagreeText={Localizer.get("common", "disagree")}
        agreeText={Localizer.get("common", "agree")}
        onDisagreeClick={stopAsking}
        onAgreeClick={() => {
          // The question closes at once, without waiting for the request. A layer without an id is
          // left alone, and forceNew asks for a new token although the layer has one already.
          stopAsking();
          if (id !== null) {
            dispatch(layersActions.createToken({ id, forceNew: true }));
          }
        }}
        onOutsideClick={stopAsking}
      />
    </div>
  );
}
