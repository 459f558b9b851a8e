/*
 * Shows the people who share a calendar and lets the owner change their permissions or remove
 * them. The list is read from the form with getParticipants, and each change goes back as a form
 * action, so nothing reaches the server from here directly. LayerParticipantsInput appends people
 * to the same list. A row knows its person but not its place, which is looked up by address when
 * the row reports something.
 */
import { useDispatch, useSelector } from "react-redux";
import { LinkSelect } from "../../common/controls/LinkSelect.tsx";
import { SidebarsFormCheckbox, SidebarsFormField } from "../../common/panel/layout.tsx";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { change, splice } from "../../core/forms/actions.ts";
import type { LayerParticipant } from "../../core/layers/LayerRecord.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, VornIcon } from "../../kit/wrappers/index.ts";
import { LayerSwitch } from "./fields.tsx";
import styles from "./LayerParticipants.module.css";
import { LayerParticipantsInput } from "./LayerParticipantsInput.tsx";
import { LAYER_FORM } from "./layerValues.ts";
import { getParticipants } from "./participants.ts";

/**
 * Gives the menu its order, and thanks to "as const" also the exact types: "view" leads to the
 * text participantPermission_view, and a value without a text would be noticed by the compiler if
 * the keys are typed.
 */
const PERMISSIONS = ["list", "view", "create", "edit"] as const;

/** The people with whom a calendar is shared. They are told once the form is saved. */
export function LayerParticipants() {
  const dispatch = useDispatch();
  const participants = useSelector(getParticipants);

  /** By address: rows may have moved since they were drawn. */
  const withIndex = (email: string, act: (index: number) => { type: string }) => {
    // In a list of three, removing the second person finds index 1 and splices one element there.
    // If the address is gone the index is -1, and nothing is dispatched.
    const index = participants.findIndex((each) => each.email === email);
    if (index >= 0) {
      dispatch(act(index));
    }
  };

  // The address is also the React key, so it has to be unique in the list; the input asks
  // mayShareWith before it adds anybody. The notification switch appears once at least one person
  // may create or edit: with "list" and "view" alone it is hidden.
  return (
    <SidebarsFormField
      className="qa-LayerParticipants"
      title={Localizer.get("layer", "title_participants")}
    >
      <LayerParticipantsInput />
      {participants.length > 0 && (
        <ul className={styles.list}>
          {participants.map((participant) => (
            <LayerParticipantRow
              key={participant.email}
              {...participant}
              onChange={(permission) =>
                withIndex(participant.email, (index) =>
                  change(LAYER_FORM, `participants[${index}].permission`, permission),
                )
              }
              onDelete={() =>
                withIndex(participant.email, (index) =>
                  splice(LAYER_FORM, "participants", index, 1),
                )
              }
            />
          ))}
        </ul>
      )}
      {participants.some(({ permission }) => permission === "edit" || permission === "create") && (
        <SidebarsFormCheckbox className={styles.notify}>
          <LayerSwitch
            name="notifyAboutEventChanges"
            text={Localizer.get("layer", "notifyAboutEventChanges")}
          />
        </SidebarsFormCheckbox>
      )}
    </SidebarsFormField>
  );
}

/**
 * The callbacks carry no address or index, since the parent has already bound them to the person.
 */
interface RowProps extends LayerParticipant {
  onChange: (permission: LayerParticipant["permission"]) => void;
  onDelete: () => void;
}

/**
 * Keeps no state: the permission shown is the one in the form, so a choice becomes visible after
 * the form has taken it.
 */
const LayerParticipantRow = ({ name, email, login, permission, onChange, onDelete }: RowProps) => (
  <li className={`qa-LayerParticipants-Row ${styles.row}`}>
    <span className={styles.person}>
      <MemberZqbble name={name} email={email} login={login} />
    </span>
    <VornButton
      theme="clear"
      title={Localizer.get("layer", "participantDelete")}
      onClick={onDelete}
    >
      <VornIcon>
        <SvgIcon glyph={SvgIcon.GLYPHS.cross} width={16} height={16} />
      </VornIcon>
    </VornButton>
    <LinkSelect
      cls={styles.permission}
      val={permission}
      onChange={(value) => {
        // The select's value is not typed as a permission. Looking it up in PERMISSIONS narrows it
        // without a cast, and a value that is not there changes nothing.
        const chosen = PERMISSIONS.find((each) => each === value);
        if (chosen) {
          onChange(chosen);
        }
      }}
    >
      {PERMISSIONS.map((each) => (
        <LinkSelect.Item key={each} val={each}>
          {Localizer.get("layer", `participantPermission_${each}`)}
        </LinkSelect.Item>
      ))}
    </LinkSelect>
  </li>
);
