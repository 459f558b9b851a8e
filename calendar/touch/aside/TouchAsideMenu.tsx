/*
 * Draws the items that getMenuItems returns and, where Environment.isCorp is set, one more that
 * opens the bug form. A tap on a listed item runs its own handler, if it has one, and sends its
 * goal, while the menu's onChange tells the parent that something was chosen.
 */
import { TouchMenu } from "../../common/touchControls/TouchMenu.tsx";
import { useSidebars } from "../../common/WithSidebarsActions.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { getMenuItems } from "./menuItems.ts";
import type { SendMetric } from "./TouchAside.tsx";
import { TouchBugReporter } from "./TouchBugReporter.tsx";

interface Props {
  onItemSelect(): void;
  sendMetric: SendMetric;
}

export function TouchAsideMenu({ onItemSelect, sendMetric }: Props) {
  const sidebars = useSidebars();
  return (
    <TouchMenu onChange={() => onItemSelect()}>
      {getMenuItems(sidebars).map(({ text, goal, onClick, ...link }) => (
        <TouchMenu.Item
          key={text}
          {...link}
          onClick={(_, event) => {
            // Items that are plain links have no handler; their goal is sent all the same.
            onClick?.(event);
            sendMetric(goal);
          }}
        >
          {Localizer.get("aside", text)}
        </TouchMenu.Item>
      ))}
      {Environment.isCorp && <BugReporterItem />}
    </TouchMenu>
  );
}

/**
 * Goes straight to the counter, so these goals begin with "Жук" and lack the side menu's name. The
 * two handlers are made once for the module: the form's effect depends on onSubmit and would
 * subscribe again whenever it got a new function.
 */
const countForm = (goal: string) => () => AnalyticsCounter.send(["Жук", goal]);
const countOpening = countForm("Открытие формы");
const countSending = countForm("Отправка формы");

/** No item of the menu's own: the menu stays open below the form. */
const BugReporterItem = () => (
  <TouchBugReporter
    formId={AppConfig.bugReporterFormId}
    onOpen={countOpening}
    onSubmit={countSending}
    renderToggler={(open) => (
      <TouchMenu.Item onClick={open}>
        {Localizer.get("aside", "bug")}
        <SvgIcon glyph={SvgIcon.GLYPHS.bug} width={18} height={18} />
      </TouchMenu.Item>
    )}
  />
);
