/*
 * Lays out the event form, alone or as the left side of a split with a pane beside it. The theme
 * picks the styles and reaches the fields through a context. The form itself is the same in both
 * layouts: a region that scrolls, a footer below it, and one submit handler for the form's own
 * submit and for Ctrl+Enter.
 */
import { type KeyboardEvent, useRef } from "react";
import { useForm } from "../../core/forms/Form.tsx";
import { Environment } from "../../core/runtime/environment.ts";
import { RumHeroElement } from "../../core/ui/RumHeroElement.tsx";
import { isCtrlEnter } from "../helpers/isCtrlEnter.ts";
import { useEventForm } from "../prompts/useEventForm.ts";
import { FormThemeContext } from "../rows/FormThemeContext.ts";
import styles from "./EventForm.module.css";
import { EventFormFields } from "./EventFormFields.tsx";
import { EventFormFooter } from "./EventFormFooter.tsx";
import { EventRepetitionWarning } from "./EventRepetitionWarning.tsx";
import { SpaceshipPane } from "./SpaceshipPane.tsx";
import { SpaceshipSplit } from "./SpaceshipSplit.tsx";
import { useSubmitDisabled } from "./useSubmitDisabled.ts";

/** The whole form of an event, new or not. */
export const EventForm = RumHeroElement(() => {
  const { withSpaceship } = useEventForm();
  // Follows withSpaceship alone: a forced desktop keeps this theme though it gets no split. As the
  // theme is also the key of the wrapper, a change mounts everything inside anew, and what fields
  // keep in their own state is lost.
  const theme = withSpaceship ? "spaceship" : "full";
  return (
    <FormThemeContext value={theme}>
      <div key={theme} className={`${styles.wrap} ${styles[theme]}`}>
        {withSpaceship && !Environment.isForcedDesktop ? (
          <SpaceshipSplit
            left={<FormElement />}
            renderRight={(isDragging) => <SpaceshipPane isSplitDragging={isDragging} />}
          />
        ) : (
          <FormElement />
        )}
      </div>
    </FormThemeContext>
  );
});

/** Between 0 and 1; a page that is too short to scroll has been seen whole. */
function getScrolledPart(region: HTMLElement | null): number | null {
  // Nothing is mounted yet, so there is no position to tell.
  if (!region) {
    return null;
  }
  const hidden = region.scrollHeight - region.clientHeight;
  // With 1200 pixels of content in a region of 800, 400 are hidden; scrolled by 100, that gives
  // 0.25.
  return hidden > 0 ? region.scrollTop / hidden : 1;
}

function FormElement() {
  const { handleSubmit } = useForm();
  const isSubmitDisabled = useSubmitDisabled();
  const region = useRef<HTMLDivElement>(null);
  const handleKeyDown = (event: KeyboardEvent) => {
    // The keys call the submit handler directly, so the disabled state has to be checked here. The
    // event bubbles up, so an input has handled its own Ctrl+Enter before.
    if (isCtrlEnter(event) && !isSubmitDisabled) {
      handleSubmit(event);
    }
  };
  return (
    <form className={styles.form} noValidate onSubmit={handleSubmit} onKeyDown={handleKeyDown}>
      <div ref={region} className={styles.region}>
        <div className={styles.column}>
          <EventRepetitionWarning />
          <EventFormFields />
        </div>
      </div>
      <EventFormFooter getScrollPosition={() => getScrolledPart(region.current)} />
    </form>
  );
}
