import { useRef, useState } from "react";
import { useSelector } from "react-redux";
import { Decision } from "../../core/events/Decision.ts";
import { isUpdatingDecision } from "../../core/events/selectors.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, VornIcon, VornMenu, VornPopup } from "../../kit/wrappers/index.ts";
import { DECLINE } from "../fields/constants.ts";
import type { SendMetric } from "../fields/fieldProps.ts";
import styles from "./EventDecision.module.css";
import { RejectionDialog } from "./RejectionDialog.tsx";

export interface DecisionChange {
  decision: Decision;
  /** For all occurrences of a meeting that repeats. */
  applyToAll: boolean;
  /** Told to the organizer by those who don't come. */
  reason?: string;
}

interface EventDecisionProps {
  uuid: string;
  /** While it can't, the word to the organizer that was begun stays. */
  canAnswer: boolean;
  decision: Decision | null;
  /** One of several occurrences: a refusal may be for this one only. */
  multiplyRejection: boolean;
  onChange: (change: DecisionChange) => void;
  sendMetric?: SendMetric | undefined;
  /** How far the page is scrolled, from 0 to 1; null while there is nothing to scroll. */
  getScrollPosition?: (() => number | null) | undefined;
}

const GLYPHS = {
  [Decision.YES]: SvgIcon.GLYPHS.yes,
  [Decision.NO]: SvgIcon.GLYPHS.busy,
  [Decision.MAYBE]: SvgIcon.GLYPHS.question,
};

const MENU = [
  { answer: Decision.YES, cls: "qa-EventDecision-MenuItemYes" },
  { answer: Decision.NO, cls: "qa-EventDecision-MenuItemNo" },
  { answer: Decision.MAYBE, cls: "qa-EventDecision-MenuItemMaybe" },
];

const getText = (decision: Decision) => Localizer.get("event", `decision_${decision}`);

/** The answer to an invitation. What is begun for one event never goes to another. */
export const EventDecision = (props: EventDecisionProps) => (
  <DecisionControl key={props.uuid} {...props} />
);

function DecisionControl(props: EventDecisionProps) {
  const { uuid, canAnswer, decision, onChange, sendMetric, getScrollPosition = () => 1 } = props;
  const [isRefusing, setIsRefusing] = useState(() => queryParams.get("action") === DECLINE);
  const closeRefusal = () => {
    setIsRefusing(false);
    // A letter's link to refuse has done its work: the question must not come back by itself.
    queryParams.drop("action");
  };

  const count = (label: string) => {
    sendMetric?.(label);
    if ((getScrollPosition() ?? 0) > 0.5) {
      sendMetric?.(`${label}, проскроллил > 50%`);
    }
  };
  const answers: Record<string, () => void> = {
    [Decision.YES]() {
      count("Пойду");
      onChange({ decision: Decision.YES, applyToAll: true });
    },
    [Decision.MAYBE]() {
      count("Возможно пойду");
      onChange({ decision: Decision.MAYBE, applyToAll: true });
    },
    [Decision.NO]: () => setIsRefusing(true),
  };
  const refuse = (applyToAll: boolean, reason: string) => {
    count(applyToAll ? "Отклонить все" : "Отклонить только это");
    onChange({ decision: Decision.NO, applyToAll, reason });
    closeRefusal();
  };

  return (
    <>
      {canAnswer && (
        <Buttons uuid={uuid} decision={decision} onChoose={(answer) => answers[answer]?.()} />
      )}
      <RejectionDialog
        visible={isRefusing}
        disabled={!canAnswer}
        canRefuseOne={props.multiplyRejection}
        onRefuse={refuse}
        onCancel={closeRefusal}
      />
    </>
  );
}

interface ButtonsProps extends Pick<EventDecisionProps, "uuid" | "decision"> {
  onChoose: (answer: Decision) => void;
}

function Buttons({ uuid, decision, onChoose }: ButtonsProps) {
  const isBusy = useSelector((state: CalendarState) => isUpdatingDecision(state, { uuid }));
  const button = useRef<HTMLElement>(null);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const choose = (answer: Decision) => {
    setIsMenuOpen(false);
    onChoose(answer);
  };
  const toggleMenu = () => setIsMenuOpen(!isMenuOpen);
  const isAnswered = decision !== null && decision !== Decision.UNDECIDED;

  return (
    <div className={styles.wrap}>
      {isAnswered ? (
        <VornButton
          innerRef={button}
          cls="qa-EventDecision-ButtonDecision"
          view="default"
          disabled={isBusy}
          onClick={toggleMenu}
        >
          <VornIcon>
            <SvgIcon glyph={GLYPHS[decision]} width={16} height={16} />
          </VornIcon>
          {getText(decision)}
          <span className={styles.arrow}>▼</span>
        </VornButton>
      ) : (
        <>
          <VornButton
            cls="qa-EventDecision-ButtonYes"
            view="default"
            pin="round-brick"
            disabled={isBusy}
            text={getText(Decision.YES)}
            onClick={() => choose(Decision.YES)}
          />
          <VornButton
            cls="qa-EventDecision-ButtonNo"
            view="default"
            pin="brick-brick"
            disabled={isBusy}
            text={getText(Decision.NO)}
            onClick={() => choose(Decision.NO)}
          />
          <VornButton
            innerRef={button}
            cls="qa-EventDecision-ButtonMore"
            // Its menu holds nothing else.
            attrs={{ "aria-label": getText(Decision.MAYBE) }}
            view="default"
            pin="brick-round"
            disabled={isBusy}
            onClick={toggleMenu}
          >
            <VornIcon>
              <SvgIcon glyph={SvgIcon.GLYPHS.ellipsis} width={18} height={4} />
            </VornIcon>
          </VornButton>
        </>
      )}
      <VornPopup
        autoclosable
        anchor={button}
        visible={isMenuOpen}
        onOutsideClick={() => setIsMenuOpen(false)}
      >
        <VornMenu
          tabIndex={0}
          style={{ minWidth: (isAnswered && button.current?.offsetWidth) || "auto" }}
        >
          {MENU.filter(({ answer }) =>
            isAnswered ? answer !== decision : answer === Decision.MAYBE,
          ).map(({ answer, cls }) => (
            <VornMenu.Item key={answer} cls={cls} onClick={() => choose(answer)}>
              {getText(answer)}
            </VornMenu.Item>
          ))}
        </VornMenu>
      </VornPopup>
    </div>
  );
}
