/*
 * Lays out the access tab of a calendar: participants first, then the secret address, the public
 * address and the frame code, each of them in a field to copy from. LayerParticipants takes no
 * props because it reads and changes the form in the store. The links are computed from the layer
 * prop and the settings instead, so unsaved edits in the form do not show in them.
 */
import { useSelector } from "react-redux";
import { SidebarsFormField } from "../../common/panel/layout.tsx";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { getSettings } from "../../core/settings/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { CopyInput } from "../../event/controls/CopyInput.tsx";
import { LayerParticipants } from "./LayerParticipants.tsx";
import { LayerSecret } from "./LayerSecret.tsx";
import { getFrameCode, getPublicAddress } from "./layerLinks.ts";

/** To whom the owner opens a calendar: to people, to whoever has its address, to all. */
export function EditLayerAccess({ layer }: { layer: LayerRecord }) {
  // The settings go into each link builder with the layer. The secret block also needs a token,
  // and without one it is left out entirely.
  const settings = useSelector(getSettings);
  return (
    <>
      <LayerParticipants />
      {layer.token && <LayerSecret layer={layer} />}
      <SidebarsFormField
        title={Localizer.get("layer", "title_publicUrl")}
        tip={Localizer.get("layer", "description_publicUrl")}
      >
        <CopyInput text={getPublicAddress(layer, settings)} />
      </SidebarsFormField>
      <SidebarsFormField title={Localizer.get("layer", "title_frame")}>
        <CopyInput text={getFrameCode(layer, settings)} />
      </SidebarsFormField>
    </>
  );
}
