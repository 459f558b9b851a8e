import "../olderWebViews.ts";
import "../../../mail/shared/secondPresses.ts";
import "../../../mail/kit/Theme/look.css";
import "../../core/page/page.css";
import { createElement } from "react";
import { createRoot } from "react-dom/client";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { catchPageErrors } from "../../core/monitoring/log/catchPageErrors.ts";
import { ErrorLogger } from "../../core/monitoring/log/ErrorLogger.ts";
import { rum } from "../../core/monitoring/rum.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { startDates } from "../startDates.ts";
import { createTodoStore } from "./createTodoStore.ts";
import { TodoPage } from "./TodoPage.tsx";

catchPageErrors();

Localizer.load().then(() => {
  try {
    startDates();
    AnalyticsCounter.init();
    const root = document.getElementById("root");
    if (root) {
      createRoot(root).render(createElement(TodoPage, { store: createTodoStore() }));
    }
  } catch (error) {
    const { message = error, stack } = Object(error);
    ErrorLogger.error("bootstrap", { name: "todo-firstdraw", message, stack });
    rum.logError({ type: "bootstrap", page: "todo", level: rum.ERROR_LEVEL.FATAL }, error);
  }
});
