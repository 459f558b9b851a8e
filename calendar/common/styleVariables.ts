/**
 * Sizes, durations, fonts and a few colours that style sheets and layout code share. The sheets
 * take them as custom properties: `var(--grid_weekRowHeight)`.
 */
export const styleVariables = {
  fonts_ZelmarRegular: "ZelmarSansText-Regular, Arial, sans-serif",
  fonts_ZelmarMedium: "ZelmarSansText-Medium, Arial, sans-serif",
  fonts_ZelmarBold: "ZelmarSansText-Bold, Arial, sans-serif",
  fonts_ZelmarLight: "ZelmarSansText-Light, Arial, sans-serif",
  fonts_baseLineHeight: "17px",
  event_minHeight: "13px",
  event_bottomMargin: "1px",
  event_verticalPadding: "5px",
  event_lineHeight: "13px",
  event_borderWidth: "1px",
  event_createFormMiniMaxHeight: "500px",
  event_heightWithMargin: "14px",
  event_minHeight_small: "15px",
  event_minHeight_medium: "25px",
  event_minHeight_large: "38px",
  event_minHeight_xlarge: "51px",
  grid_borderRadius: "4px",
  grid_minWidth: "450px",
  grid_minHeight: "275px",
  grid_transitionDuration: "150ms",
  grid_timesRuleFontSize: "11px",
  grid_timesRulePullSize: "9px",
  grid_timesRuleWidth: "55px",
  grid_todayBackground: "rgba(0,0,0,0.03)",
  grid_weekRowHeight: "56px",
  grid_weekRowBorder: "1px",
  grid_monthMacBorderColor: "#f2f2f2",
  grid_monthNoMacBorderColor: "#e6e6e6",
  grid_alldayMinHeight: "28px",
  grid_alldayMinHeightWithTodos: "42px",
  grid_alldayMaxHeight: "175px",
  aside_width: "244px",
  aside_sidePadding: "24px",
  aside_toggleTransitionDuration: "200ms",
  sidebarMenu_leftWidth: "400px",
  sidebarMenu_rightWidth: "440px",
  sidebarMenu_headerHeight: "51px",
  sidebarMenu_footerHeight: "60px",
  sidebarMenu_verticalPadding: "25px",
  sidebarMenu_horizontalPadding: "30px",
  sidebarMenu_transitionDuration: "200ms",
  sidebarMenu_touchHorizontalPadding: "24px",
  page_headerHeight: "60px",
  page_kwHeaderHeight: "64px",
  page_eventFooterHeight: "60px",
  page_touchHeaderHeight: "56px",
  page_touchHorizontalPadding: "16px",
  page_boxShadow: "0 2px 6px 0 rgba(0,0,0,0.1)",
  page_borderRadius: "4px",
  touchEvent_minHeight: "13px",
  touchEvent_borderWidth: "1px",
  touchEvent_lineHeight_small: "11px",
  touchEvent_lineHeight_medium: "15px",
  touchEvent_lineHeight_large: "15px",
  touchEvent_paddingVert_small: "0",
  touchEvent_paddingVert_medium: "3px",
  touchEvent_paddingVert_large: "6px",
  touchEvent_paddingHoriz_small: "4px",
  touchEvent_paddingHoriz_medium: "8px",
  touchEvent_paddingHoriz_large: "8px",
  touchEvent_minHeight_medium: "23px",
  touchEvent_minHeight_large: "29px",
  touchGrid_headerHeight: "56px",
  touchGrid_rowHeight: "56px",
  touchGrid_rowBorder: "1px",
  touchGrid_timesRuleWidth: "62px",
  touchGrid_timesRulePullSize: "10px",
  touchGrid_timesRulePaddingLeft: "16px",
  touchGrid_timesRuleFontFamily: "ZelmarSansText-Regular, Arial, sans-serif",
  touchGrid_timesRuleFontSize: "14px",
  touchSchedule_listVerticalPadding: "36px",
  touchSchedule_eventHeight: "36px",
  touchSchedule_dayMargin: "8px",
  touchSchedule_dateBlockHeight: "36px",
  touchSchedule_alldayBlockMargin: "4px",
  schedule_listVerticalPadding: "35px",
  schedule_eventHeight: "35px",
  schedule_dayAdditionalHeight: "30px",
  schedule_dayMargin: "30px",
  schedule_lineHeight: "15px",
  schedule_todayMinDayHeight: "110px",
  spaceship_leftColumnWidth: "185px",
} as const;

/**
 * As the table is declared "as const", each value keeps its exact text as its type: "56px" and not
 * just string. The choice of names below rests on that; with plain strings no name would fit.
 */
type Variables = typeof styleVariables;

/** The names whose value is a size in pixels, a duration in milliseconds, or 0. */
type SizeName = {
  /**
   * Gives the name itself where the text fits and never where it doesn't; the index at the end
   * joins the results, and never drops out. "150ms" lets grid_transitionDuration in, while the
   * shadow, the colours and the fonts stay out. "0" needs a case of its own, having no unit. A
   * value changed to another unit, such as "2em", takes its name out of the type, and calls with
   * it stop compiling.
   */
  [Name in keyof Variables]: Variables[Name] extends `${number}px` | `${number}ms` | "0"
    ? Name
    : never;
}[keyof Variables];

/** A size or duration as a number: "150ms" gives 150. */
export function styleSize(name: SizeName): number {
  // Reads digits up to the unit, so "56px" gives 56. A fraction would be cut, "1.5px" to 1, so
  // sizes have to be whole numbers. The unit is lost: the caller must know that 200 means
  // milliseconds and 244 pixels. The number comes from the table, so a property overridden in a
  // style sheet is not noticed.
  return Number.parseInt(styleVariables[name], 10);
}

// Once for the page, on its root: popups outside the screens take them, too.
if (typeof document !== "undefined") {
  // Runs when the module is first loaded; without a document the sizes can still be read. A key
  // becomes the property's name as it stands, and such names are case-sensitive: after a key is
  // renamed, a sheet that uses the old name finds no value, and no type check tells.
  for (const [name, value] of Object.entries(styleVariables)) {
    document.documentElement.style.setProperty(`--${name}`, value);
  }
}
