/*
 * Joins the generic bug form to the calendar's header: it takes the form's id from the
 * configuration, draws the toggler as an icon button and counts openings and submissions.
 */
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { BugReporter } from "./BugReporter.tsx";
import { HeaderIconButton } from "./HeaderIconButton.tsx";

const countOpening = () => AnalyticsCounter.send(["Жук", "Открытие формы"]);
/**
 * Kept outside the component so that it stays the same function between renders; BugReporter would
 * otherwise renew its message listener each time.
 */
const countSubmission = () => AnalyticsCounter.send(["Жук", "Отправка формы"]);

/** For the maker's own people: what is wrong with the calendar. */
export default function HeaderBugReporter() {
  return (
    <BugReporter
      formId={AppConfig.bugReporterFormId}
      renderToggler={(toggle) => (
        <HeaderIconButton
          theme="calendar"
          title={Localizer.get("aside", "bug")}
          glyph={SvgIcon.GLYPHS.bug}
          onClick={toggle}
        />
      )}
      onOpen={countOpening}
      onSubmit={countSubmission}
    />
  );
}
