/*
 * Makes the header's two sidebar buttons, settings and to-do, from one table, for use in either
 * bar. Each button reads from the store whether its sidebar is open, starts a preload when the
 * pointer enters, and on a click counts it and toggles the sidebar.
 */
import { useSelector } from "react-redux";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { SIDEBARS } from "../../core/sidebar/sidebars.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { preload } from "../screens.ts";
import { isSidebarOpen, useSidebarToggle } from "../useSidebarToggle.ts";
import { HeaderIconButton } from "./HeaderIconButton.tsx";

const { settings, settingsKWHeader, todo, todoKWHeader } = SvgIcon.GLYPHS;

/**
 * The keys here also pick the preloader from preload, so a new entry needs one of the same name
 * there.
 */
const buttons = {
  settings: {
    sidebar: SIDEBARS.SETTINGS,
    glyphs: { calendar: settings, kw: settingsKWHeader },
    title: "settingsTitle",
    metric: 'клик на "Настройки"',
    className: "qa-Header-Settings",
  },
  todo: {
    sidebar: SIDEBARS.TODO,
    glyphs: { calendar: todo, kw: todoKWHeader },
    title: "todoListTitle",
    metric: 'клик на "Дела"',
    className: "qa-Header-Todo",
  },
} as const;

interface SidebarButtonProps {
  isFromKWHeader?: boolean;
}

/**
 * Called at module level, once per button: a component made during a render would be a new type
 * each time, and React would mount it afresh.
 */
const makeButton = (name: keyof typeof buttons) =>
  function SidebarButton({ isFromKWHeader = false }: SidebarButtonProps) {
    const { sidebar, glyphs, title, metric, className } = buttons[name];
    const isOpen = useSelector((state: CalendarState) => isSidebarOpen(state, { sidebar }));
    const toggle = useSidebarToggle();
    const theme = isFromKWHeader ? "kw" : "calendar";
    return (
      <HeaderIconButton
        theme={theme}
        className={className}
        isActive={isOpen}
        title={Localizer.get("header", title)}
        glyph={glyphs[theme]}
        onMouseEnter={preload[name]}
        onClick={() => {
          AnalyticsCounter.send(["Шапка", metric]);
          toggle({ sidebar });
        }}
      />
    );
  };

export const HeaderSettingsButton = makeButton("settings");
export const HeaderTodoButton = makeButton("todo");
