/*
 * Shows Tabs in two sizes and a whole sidebar panel with header, form and footer. The chosen tab
 * ties the panel together: a click on a title stores it, and the active tab, the key of the
 * sliding block and the title of the last form section follow from it.
 */
import { useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { VornButton, VornCheckbox, VornTextinput } from "../../kit/wrappers/index.ts";
import {
  SidebarsContent,
  SidebarsForm,
  SidebarsFormCheckbox,
  SidebarsFormField,
  SidebarsFormSection,
  SidebarsHeader,
  SidebarsWrap,
} from "../panel/layout.tsx";
import { SidebarsSlider } from "../panel/SidebarsSlider.tsx";
import { Tabs } from "../Tabs.tsx";

/**
 * The titles are also the state's values and the React keys, so no two may be the same.
 */
const TABS = ["Settings", "Access", "Export"];
/**
 * Does nothing: the panel stays open, and a click on "Other" does not make that tab active.
 */
const close = () => {};

export function Panels() {
  const [tab, setTab] = useState(TABS[0]);
  // Kept above the block that is keyed by the tab. That block is built anew on each change of tab,
  // and a typed name outlives this only because it is held here.
  const [name, setName] = useState("Family");
  // The panel is put in a box 480 pixels high and at most 400 wide. "Save" is a submit button, so
  // the form's handler has to prevent the default, or the browser would load the page anew.
  return (
    <Section title="Tabs and panels">
      <Row title="Tabs">
        {(["m", "s"] as const).map((size) => (
          <Tabs key={size} size={size}>
            <Tabs.Item isActive>Active</Tabs.Item>
            <Tabs.Item onClick={close}>Other</Tabs.Item>
            <Tabs.Item disabled>Disabled</Tabs.Item>
          </Tabs>
        ))}
      </Row>
      <Row title="A panel">
        <div
          style={{ width: 400, maxWidth: "100%", height: 480, boxShadow: "var(--shadow-elevated)" }}
        >
          <SidebarsWrap>
            <SidebarsHeader onCloserClick={close}>
              <Tabs>
                {TABS.map((title) => (
                  <Tabs.Item key={title} isActive={title === tab} onClick={() => setTab(title)}>
                    {title}
                  </Tabs.Item>
                ))}
              </Tabs>
            </SidebarsHeader>
            <SidebarsContent>
              <SidebarsForm
                handleSubmit={(event) => event.preventDefault()}
                mainContent={
                  <SidebarsSlider>
                    <div key={tab}>
                      <SidebarsFormField title="Name" tip="Everybody who has access sees it.">
                        <VornTextinput text={name} onChange={setName} />
                      </SidebarsFormField>
                      <SidebarsFormField title="Address">
                        <VornTextinput />
                      </SidebarsFormField>
                      <SidebarsFormSection title={tab}>
                        {["Default calendar", "Show when I'm busy"].map((text) => (
                          <SidebarsFormCheckbox key={text}>
                            <VornCheckbox>{text}</VornCheckbox>
                          </SidebarsFormCheckbox>
                        ))}
                      </SidebarsFormSection>
                    </div>
                  </SidebarsSlider>
                }
                footerContent={<VornButton theme="action" type="submit" text="Save" />}
              />
            </SidebarsContent>
          </SidebarsWrap>
        </div>
      </Row>
    </Section>
  );
}
