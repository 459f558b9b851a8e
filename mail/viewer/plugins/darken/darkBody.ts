import "./darkBody.css";

/** On a body element that has been darkened. */
export const DARK_BODY_CLASS = "style_darkTheme_VDFIy";

/** The lightest ground that the page has behind a dark body. */
export const DEFAULT_BG = [41, 43, 54] as const;
