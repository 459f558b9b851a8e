/*
 * Shows one panel with two tabs, one for making a calendar and one for importing it, and keeps the
 * chosen tab in local state. Both forms are rendered at once and told by isShown which of them may
 * show its fields. Each gets close as its success callback, so a finished request from either one
 * closes the whole panel.
 */
import { useState } from "react";
import { SidebarsContent, SidebarsHeader, SidebarsWrap } from "../../common/panel/layout.tsx";
import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";
import { Tabs } from "../../common/Tabs.tsx";
import { ADD_LAYER_TABS } from "../../core/sidebar/sidebars.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { useChange } from "../../kit/blocks/core/useChange.ts";
import { AddLayerImport } from "./AddLayerImport.tsx";
import { AddLayerNew } from "./AddLayerNew.tsx";

const { NEW, IMPORT } = ADD_LAYER_TABS;

/**
 * An unknown or missing name falls back to NEW, so exactly one tab is active whatever the caller
 * passes.
 */
const toTab = (name: string | undefined) => (name === IMPORT ? IMPORT : NEW);

/** Makes a calendar, or imports one. */
export function AddLayer({ close, initialTab }: SidebarScreenProps) {
  const [active, setActive] = useState(() => toTab(initialTab));
  // useState reads initialTab on the first render alone; this carries a later change of the prop
  // into the open panel.
  useChange(initialTab, (tab) => setActive(toTab(tab)));

  return (
    <SidebarsWrap className="qa-AddLayer">
      <SidebarsHeader onCloserClick={close}>
        <Tabs>
          <Tabs.Item
            className="qa-AddLayer-TabNew"
            isActive={active === NEW}
            onClick={() => setActive(NEW)}
          >
            {Localizer.get("layer", "tab_newCalendar")}
          </Tabs.Item>
          <Tabs.Item
            className="qa-AddLayer-TabImport"
            isActive={active === IMPORT}
            onClick={() => setActive(IMPORT)}
          >
            {Localizer.get("layer", "tab_import")}
          </Tabs.Item>
        </Tabs>
      </SidebarsHeader>
      <SidebarsContent>
        {/* Both forms stay with the panel: what was typed, and what is being sent. */}
        <AddLayerNew isShown={active === NEW} onSubmitSuccess={close} />
        <AddLayerImport isShown={active === IMPORT} onSubmitSuccess={close} />
      </SidebarsContent>
    </SidebarsWrap>
  );
}

export default AddLayer;
