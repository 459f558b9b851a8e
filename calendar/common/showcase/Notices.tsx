/*
 * Shows notifications, a formatted description and the plain messages for errors and missing
 * pages. A click on a button makes an action from the table and dispatches it to the store around,
 * so the section has to be drawn inside a Provider.
 */
import { useDispatch } from "react-redux";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import {
  showErrorNotification,
  showServerNotification,
  showSuccessNotification,
  showWarningNotification,
} from "../../core/notifications/notifications.ts";
import { ErrorMessage } from "../../core/ui/ErrorMessage.tsx";
import { VornButton } from "../../kit/wrappers/index.ts";
import { FormattedDescription } from "../description/FormattedDescription.tsx";
import { NotFound } from "../page/NotFound.tsx";
import { NotificationsContainer } from "../page/NotificationsContainer.tsx";

/**
 * A key is both the caption of its button and its React key. The values are functions, so the
 * action is made at the click and not when the module loads; two clicks make two actions.
 */
const notices = {
  Success: () => showSuccessNotification({ message: "The event is saved." }),
  Warning: () => showWarningNotification({ message: "The room is only free until 12:00." }),
  // Only the error's name tells this notice from the next one.
  Error: () => showErrorNotification({ error: { name: "event-modified", reqid: "8f3a2c" } }),
  Spam: () => showErrorNotification({ error: { name: "spam-detected", reqid: "8f3a2c" } }),
  "From the server": () =>
    showServerNotification({
      level: "INFO",
      message: {
        en: "The calendar will be read-only tonight from 2:00 to 3:00.",
        ru: "Сегодня ночью с 2:00 до 3:00 календарь можно будет только читать.",
      },
    }),
};

/**
 * Markup with escaped ampersands, also inside the link, whose query reads a=1&b=2 once parsed.
 */
const description =
  'Bring the plans &amp; a pencil.<br />Map: <a href="https://example.com/map?a=1&amp;b=2" data-sign="s">example.com/map</a><br /><br />Questions to <a href="mailto:nora@example.com">nora@example.com</a>';

export function Notices() {
  const dispatch = useDispatch();
  return (
    <Section title="Texts and notices">
      <NotificationsContainer />
      <Row title="notifications">
        {Object.entries(notices).map(([name, make]) => (
          <VornButton key={name} text={name} onClick={() => dispatch(make())} />
        ))}
      </Row>
      <Row title="FormattedDescription">
        <FormattedDescription html={description} />
      </Row>
      <Row title="NotFound, ErrorMessage">
        <NotFound />
        <ErrorMessage />
      </Row>
    </Section>
  );
}
