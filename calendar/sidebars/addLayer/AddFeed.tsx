/*
 * Shows the panel that subscribes to a calendar by its address. The form starts from the look of a
 * new layer plus an empty address; on submit the values are regrouped into the address and a layer
 * with the reference "feed", and go out through `useLayerRequest`. The same `close` serves the
 * header's closer and a successful submit.
 */
import { SidebarsContent, SidebarsHeader, SidebarsWrap } from "../../common/panel/layout.tsx";
import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";
import { Tabs } from "../../common/Tabs.tsx";
import { Form } from "../../core/forms/Form.tsx";
import { layersActions } from "../../core/layers/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { ColorPicker } from "../layer/ColorPicker.tsx";
import { LayerName, LayerNotifications, LayerUrl } from "../layer/fields.tsx";
import { validateLayerFeedUrl } from "../layer/validators.ts";
import { NewLayerForm } from "./NewLayerForm.tsx";
import { getLookValues, nameOrUntitled } from "./newLayerValues.ts";
import { useLayerRequest } from "./useLayerRequest.ts";

/**
 * The submit handler takes its type from this result. Whatever it doesn't name, it passes on
 * inside `layer`, so a field added here is sent along unless it is taken out there.
 */
const getFeedValues = () => ({ ...getLookValues(), url: "" });

/** Subscribes to a calendar elsewhere. */
export function AddFeed({ close }: SidebarScreenProps) {
  // The address and the name are trimmed before the request, so a name of blanks reaches
  // `nameOrUntitled` as an empty one.
  const importLayer = useLayerRequest(layersActions.importLayer);
  return (
    <SidebarsWrap className="qa-AddFeed">
      <SidebarsHeader onCloserClick={close}>
        <Tabs>
          <Tabs.Item isActive>{Localizer.get("layer", "tab_newSubscription")}</Tabs.Item>
        </Tabs>
      </SidebarsHeader>
      <SidebarsContent>
        <Form
          form="createFeed"
          initialValues={getFeedValues()}
          onSubmit={({ url, name, ...look }: ReturnType<typeof getFeedValues>) =>
            importLayer({
              url: url.trim(),
              layer: { reference: "feed", name: nameOrUntitled(name.trim()), ...look },
            })
          }
          onSubmitSuccess={close}
        >
          <NewLayerForm
            buttonClass="qa-AddFeed-Create"
            buttonText={Localizer.get("layer", "button_create")}
          >
            <LayerUrl autoFocus validate={validateLayerFeedUrl} />
            <LayerName />
            <ColorPicker />
            <LayerNotifications />
          </NewLayerForm>
        </Form>
      </SidebarsContent>
    </SidebarsWrap>
  );
}

export default AddFeed;
