/**
 * Builds the colour tables from one list of rows, so both looks hold the same keys. A row gives
 * its words a pair of colours, and the table function spreads the rows into a map for one look.
 * This happens once, when the module loads, and the importers share the maps. Keys have to be in
 * lower case, because the badge and the fold lower the extension before they look it up.
 */
interface Colors {
  standard: string;
  /** Of the revised look. */
  revised: string;
}

const colors = (standard: string, revised: string): Colors => ({ standard, revised });

/**
 * These pairs serve whole groups of extensions. Some also lend one colour to a single row below,
 * so a change here reaches further: the revised video colour is that of "mov" too.
 */
const application = colors("#60605a", "#7f91a6");
const archive = colors("#ffe755", "#ffdf00");
const audio = colors("#37a3e9", "#008ae7");
const book = colors("#b1907e", "#ab6a42");
const document = colors("#2b579a", "#004acb");
const image = colors("#6794d3", "#6592d5");
const presentation = colors("#d04727", "#e34d21");
const spreadsheet = colors("#207347", "#1b9857");
const text = colors("#33abdf", "#29aae1");
const video = colors("#8f70d9", "#8f6cdc");
const web = colors("#989898", "#b2b2b2");

/**
 * Words are parted by exactly one space, as the split below expects. Should a word stand in two
 * rows, the later row would win.
 */
const extensions: [keys: string, colors: Colors][] = [
  ["application eml general kovra mail", application],
  ["7z archive rar zip", archive],
  ["audio mp3 music pls wav wma", audio],
  ["book djvu epub fb2", book],
  ["doc docx", document],
  ["bmp gif image jpg pcx png tiff", image],
  ["ppt pptx", presentation],
  ["csv xls xlsx", spreadsheet],
  ["odt txt", text],
  ["avi mp4 str video wmv", video],
  ["css dll exe html ini js", web],
  ["ai", colors("#f29718", "#f89246")],
  ["attach", colors("#eeece9", "#b2b2b2")],
  ["cdr", colors("#10af00", "#39cb00")],
  ["flash", colors("#e5001b", "#e70013")],
  ["folder", colors("#ffdd0d", "#fdf0af")],
  ["font", colors(application.standard, "#7f7f7f")],
  ["mov", colors("#1d82c5", video.revised)],
  ["odp", colors("#f47c1e", "#e97b00")],
  ["ods", colors("#88bf77", "#86c073")],
  ["pdf", colors("#e75a5a", "#e93530")],
  ["psd", colors("#376da3", "#346ba5")],
  ["rtf", colors("#63abe1", text.revised)],
  ["sketch", colors("#ffbe33", "#ffbd2e")],
  ["svg", colors("#ff9900", "#ffb128")],
  ["text", colors("#a5a4a3", "#b2b2b2")],
  ["virus", colors("#e33933", "#e70013")],
];

/**
 * For "revised", the row "7z archive rar zip" becomes four entries, each with "#ffdf00".
 */
const table = (look: keyof Colors): ReadonlyMap<string, string> =>
  new Map(
    extensions.reduce<[string, string][]>(
      (rows, [keys, both]) => rows.concat(keys.split(" ").map((key) => [key, both[look]])),
      [],
    ),
  );

/** Badge colour by extension or type word, in lower case. */
export const fileTypes = table("standard");

/** The same for the revised look, which sets dark text on its light colours. */
export const fileTypesExp = {
  EXT_BG_COLORS: table("revised"),
  EXT_TEXT_COLORS: new Map(
    ["7z", "archive", "rar", "sketch", "svg", "zip"].map((key) => [key, "#000000"]),
  ),
};
