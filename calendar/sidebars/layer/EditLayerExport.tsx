/*
 * Lists the addresses under which a calendar can be read from outside, each in a field to copy
 * from. The iCal and HTML ones need both ownership and a token, while the CalDAV one is shown for
 * whatever layer is passed.
 */
import { useSelector } from "react-redux";
import { SidebarsFormField } from "../../common/panel/layout.tsx";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { getSettings } from "../../core/settings/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { CopyInput } from "../../event/controls/CopyInput.tsx";
import styles from "./EditLayerExport.module.css";
import { getCaldavAddress, getHtmlAddress, getIcsAddress } from "./layerLinks.ts";

/**
 * The name is both the visible title and the end of the class: "iCal" gives
 * qa-EditLayerExport-Field_iCal. Changing a title therefore changes the class too.
 */
const ExportField = ({ name, address }: { name: string; address: string }) => (
  <SidebarsFormField className={`qa-EditLayerExport-Field_${name}`} title={name}>
    <CopyInput text={address} />
  </SidebarsFormField>
);

/** Where other programs read the calendar. */
export function EditLayerExport({ layer }: { layer: LayerRecord }) {
  const settings = useSelector(getSettings);
  return (
    <>
      <p className={styles.text}>{Localizer.get("layer", "exportText")}</p>
      {layer.isOwner && layer.token && (
        <>
          <ExportField name="iCal" address={getIcsAddress(layer, settings)} />
          <ExportField name="HTML" address={getHtmlAddress(layer, settings)} />
        </>
      )}
      <ExportField name="CalDAV" address={getCaldavAddress(layer, settings)} />
    </>
  );
}
