/*
 * Offers the two ways of getting rid of a calendar, each as a button that opens a question and
 * calls onDelete once the user agrees. Deletion hands over the id of the calendar that takes the
 * events, or undefined if they are to go too; unsubscribing hands over nothing. The parent chooses
 * which of the two to show and carries out the request. What was ticked, chosen or typed is kept
 * in component state, so it is still there when the deletion window is closed and opened again.
 */
import { useState } from "react";
import { useSelector } from "react-redux";
import { Confirm } from "../../common/Confirm.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import type { LayerId } from "../../core/events/EventData.ts";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { makeGetOtherAddableLayers } from "../../core/layers/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { LayerSelect } from "../../event/controls/LayerSelect.tsx";
import {
  inputKeyCodes,
  type MenuValue,
  VornButton,
  VornCheckbox,
  VornModal,
  VornTextinput,
} from "../../kit/wrappers/index.ts";
import styles from "./EditLayerDelete.module.css";

/**
 * Either flag disables the button that opens the question, so a deletion cannot be begun during a
 * save or during another deletion.
 */
interface DeletionProps {
  onDelete: (recipientLayerId?: LayerId) => void;
  isDeleting: boolean;
  submitting: boolean;
}

/** Events rather stay with the user than go to somebody else's calendar. */
const findFirstRecipient = (layers: readonly LayerRecord[]): LayerRecord | undefined =>
  layers.find(({ isOwner, type }) => isOwner && type === "user") ?? layers[0];

/** Deletes a calendar, whose events go to another one or with it. */
export function EditLayerDelete({
  layer,
  onDelete,
  isDeleting,
  submitting,
}: DeletionProps & { layer: LayerRecord }) {
  // The initializer of useState runs on the first render alone, so the component keeps one
  // selector of its own. Calling the factory on each render would give useSelector a new function
  // every time and lose whatever the selector remembers.
  const [getOthers] = useState(() => makeGetOtherAddableLayers(String(layer.id)));
  const others = useSelector(getOthers);
  const [isOpen, setOpen] = useState(false);
  // This is the user's wish, not the outcome: relocates below also asks whether there is a
  // calendar to move the events to.
  const [keepsEvents, setKeepsEvents] = useState(true);
  // Stays undefined until something is picked in the select, and the default recipient applies
  // until then.
  const [chosenId, setChosenId] = useState<MenuValue>();
  const [typedName, setTypedName] = useState("");
  // The choice is looked up anew on each render, so a calendar that has left the list stops being
  // the recipient. If others holds a feed with id 5 and the user's own calendar with id 7, the
  // recipient is 7 until 5 is picked. An empty list gives undefined.
  const recipient = others.find(({ id }) => id === chosenId) ?? findFirstRecipient(others);
  // Without a recipient this is false even though keepsEvents starts as true, and the window then
  // asks for the name instead of showing the select.
  const relocates = keepsEvents && recipient !== undefined;
  // Moving the events asks for nothing more, while losing them requires the calendar's name to be
  // typed. Outer spaces are ignored on both sides and case is not: for "Work " the input " Work"
  // passes and "work" does not. A null name is compared as an empty one.
  const mayDelete = relocates || typedName.trim() === (layer.name ?? "").trim();

  // Shared by the button and the Enter key. It does not check mayDelete itself, so each caller has
  // to.
  const deleteLayer = () => {
    setOpen(false);
    onDelete(relocates ? (recipient.id ?? undefined) : undefined);
  };

  return (
    <div className="qa-EditLayerDelete">
      <VornButton
        cls={`qa-EditLayerDelete-Button ${styles.button}`}
        text={Localizer.get("layer", "button_delete")}
        disabled={submitting || isDeleting}
        onClick={() => {
          // The click is counted when the window opens, whatever the user decides afterwards.
          setOpen(true);
          AnalyticsCounter.send(["Настройки", "Календари", "клик на удалить"]);
        }}
      />
      <VornModal
        autoclosable
        cls="qa-EditLayerDelete-Modal"
        visible={isOpen}
        onOutsideClick={() => setOpen(false)}
      >
        <div className={styles.content}>
          <h2 className={styles.title}>
            {Localizer.get("layer", "deletingPrompt_title", { layerName: layer.name ?? "" })}
          </h2>
          {others.length > 0 && (
            <VornCheckbox
              cls={`qa-EditLayerDelete-RelocateCheckbox ${styles.relocation}`}
              checked={relocates}
              onChange={() => setKeepsEvents(!keepsEvents)}
            >
              {Localizer.get("layer", "deletingPrompt_relocate")}
            </VornCheckbox>
          )}
          {relocates ? (
            <LayerSelect
              width="max"
              cls="qa-EditLayerDelete-RelocateSelect"
              val={recipient.id}
              onChange={setChosenId}
            >
              {others.map(({ id, name, color }) => (
                <LayerSelect.Item
                  key={id}
                  cls="qa-EditLayerDelete-RelocateSelectItem"
                  val={id}
                  color={color}
                >
                  {name}
                </LayerSelect.Item>
              ))}
            </LayerSelect>
          ) : (
            <div>
              <VornTextinput
                cls="qa-EditLayerDelete-LayerNameInput"
                placeholder={Localizer.get("layer", "deletingPrompt_layerNameInputPlaceholder")}
                text={typedName}
                onChange={setTypedName}
                onKeyDown={(event) => {
                  if (event.keyCode === inputKeyCodes.ENTER) {
                    // The form around would be saved.
                    event.preventDefault();
                    // Enter does not go through the button, so its disabled state gives no
                    // protection here and the condition has to be repeated.
                    if (mayDelete) {
                      deleteLayer();
                    }
                  }
                }}
              />
              <p className={styles.hint}>{Localizer.get("layer", "deletingPrompt_hint")}</p>
            </div>
          )}
          <div className={styles.buttons}>
            <VornButton
              cls="qa-EditLayerDelete-ModalButtonCancel"
              text={Localizer.get("layer", "button_cancel")}
              onClick={() => setOpen(false)}
            />
            <VornButton
              theme="action"
              cls="qa-EditLayerDelete-ModalButtonDelete"
              text={Localizer.get("layer", "button_delete")}
              disabled={!mayDelete}
              onClick={deleteLayer}
            />
          </div>
        </div>
      </VornModal>
    </div>
  );
}

/** Takes somebody else's calendar, or one from elsewhere, off the user's list. */
export function EditLayerUnsubscribe({ onDelete, isDeleting, submitting }: DeletionProps) {
  // Agreeing does not clear this flag. The question stays up while the request runs, and the
  // isDeleting check in onAgreeClick keeps a second click from sending another one.
  const [isAsking, setAsking] = useState(false);
  return (
    <div className="qa-EditLayerUnsubscribe">
      <VornButton
        cls={`qa-EditLayerUnsubscribe-Button ${styles.button}`}
        text={Localizer.get("layer", "button_unsubscribe")}
        disabled={submitting || isDeleting}
        onClick={() => {
          setAsking(true);
          AnalyticsCounter.send(["Настройки", "Календари", "клик на отписаться"]);
        }}
      />
      <Confirm
        autoclosable
        visible={isAsking}
        text={Localizer.get("layer", "unsubscribePrompt_text")}
        disagreeText={Localizer.get("layer", "unsubscribePrompt_disagree")}
        agreeText={Localizer.get("layer", "unsubscribePrompt_agree")}
        onDisagreeClick={() => setAsking(false)}
        onAgreeClick={() => !isDeleting && onDelete()}
        onOutsideClick={() => setAsking(false)}
      />
    </div>
  );
}
