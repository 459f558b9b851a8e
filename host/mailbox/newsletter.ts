/*
 * Assembles the HTML of a long mailing from strings. `head` opens the document, a full-width table
 * and a 600 pixel table inside it; `toBlock` yields one row of that inner table for each story;
 * `foot` adds the last row and closes both tables. The three parts are valid only together and in
 * this order, so a tag opened in `head` has its end in `foot`. The length is set by the caller,
 * and the few stories repeat as often as needed.
 */
import { picture } from "./picture.ts";

/**
 * `title` and `text` go into the markup unescaped, and `title` also into an `alt` attribute, so
 * they must be valid HTML without double quotes.
 */
interface Story {
  title: string;
  text: string;
  /**
   * Bare name for `picture`: "lake" becomes /mailbox/pictures/lake.svg.
   */
  image: string;
  /**
   * The order must match the captions Length, Climb and Start in `toBlock`, which pairs them by
   * position.
   */
  facts: [length: string, climb: string, station: string];
}

const stories: Story[] = [
  {
    title: "Around the quiet lake",
    text: "Flat, shady and never crowded before eleven. The eastern shore has three small beaches, and the ferry takes you back when your legs don't want to any more.",
    image: "lake",
    facts: ["11 km", "60 m", "Seebrück"],
  },
  {
    title: "The old smugglers' path",
    text: "From the last tram stop straight up into the pines. At the chapel you can see both countries, and the inn behind it has had the same soup since 1954.",
    image: "mountains",
    facts: ["14 km", "620 m", "Hochwald"],
  },
  {
    title: "Harbour to harbour",
    text: "A walk for the evening: along the quay, over the swing bridge and out to the lighthouse. Take a jacket, the wind comes up when the sun goes down.",
    image: "harbour",
    facts: ["7 km", "10 m", "Fischmarkt"],
  },
  {
    title: "Seven gables and a cake",
    text: "Through the painted streets of the old town, past the oldest pharmacy of the region, with a stop at every bakery that deserves one. That makes four.",
    image: "city",
    facts: ["5 km", "40 m", "Altstadt"],
  },
];

/** Tables in tables with fixed widths and styles in every cell, as mailing tools write them. */
export function newsletter(storiesCount: number): string {
  // A count of 0 gives just head and foot.
  const blocks = Array.from({ length: storiesCount }, (_, index) => {
    // Starts over after the last story: of ten blocks, the tenth has index 9 and shows story 9 % 4
    // = 1, the smugglers' path, but keeps its own number 10 in heading and link.
    const story = stories[index % stories.length];
    return story ? toBlock(story, index + 1) : "";
  });
  return `${head}${blocks.join("")}${foot}`;
}

/**
 * Stands inside `style="..."`, so the font names need single quotes; a double quote would end the
 * attribute. There is no semicolon at the end, the place of use adds it. This and the next two
 * constants must come before `head`, whose template reads them as soon as the module loads.
 */
const font = "font-family:'Source Serif',Georgia,'Times New Roman',serif";
const sans = "font-family:Helvetica,Arial,sans-serif";
/**
 * Complete attributes, not a style: it is put straight into a `<table>` tag, next to a width where
 * the table has one.
 */
const table = 'cellpadding="0" cellspacing="0" border="0" role="presentation"';

/**
 * The hidden line is the first text in the body. `toFirstLine` drops title and style but not
 * hidden elements, so the preview of this letter begins with "Lakes, pines and four bakeries".
 */
const head = `<html xmlns="http://www.w3.org/1999/xhtml"><head><meta http-equiv="Content-Type" content="text/html; charset=utf-8"><title>Slow Weekends</title>
<style type="text/css">
@import url("https://fonts.slowweekends.example/serif.css");
body { margin: 0 !important; padding: 0 !important; background: #efe9df; -webkit-text-size-adjust: 100%; }
table, td { border-collapse: collapse; }
img { border: 0; line-height: 100%; }
a { color: #9b4a2f; }
.preheader { display: none !important; max-height: 0; overflow: hidden; }
.button a:hover { background: #7d3a24 !important; }
</style></head>
<body bgcolor="#efe9df"><div class="preheader" style="display:none;max-height:0;overflow:hidden">Lakes, pines and four bakeries: walks for the first warm weekend.&nbsp;&zwnj;&nbsp;&zwnj;&nbsp;&zwnj;</div>
<table width="100%" ${table} bgcolor="#efe9df"><tr><td align="center" style="padding:24px 0">
<table width="600" ${table} bgcolor="#ffffff" style="width:600px"><tr><td align="center" style="padding:36px 40px 12px;${font};font-size:34px;line-height:40px;color:#33271f">Slow Weekends</td></tr>
<tr><td align="center" style="padding:0 40px 28px;${sans};font-size:13px;letter-spacing:2px;color:#8b7c6e">NO. 48 &nbsp;&middot;&nbsp; WALKS FOR THE FIRST WARM WEEKEND</td></tr>`;

function toBlock({ title, text, image, facts }: Story, number: number): string {
  // `&amp;` is already escaped for use in `href`. The button below appends `#map`, which works
  // because the query is the last part of this address.
  const link = `https://news.slowweekends.example/48/walk-${number}?reader=7f3a91&amp;source=letter`;
  // Three cells of 173 pixels make 519 and fit the 520 pixel table around them, which is the 600
  // of the letter less 40 of padding on either side.
  const cells = ["Length", "Climb", "Start"].map(
    (
      name,
      at,
    ) => `<td width="173" valign="top" style="width:173px;padding:12px 0;border-top:1px solid #e6dccd"><table width="100%" ${table}><tr><td style="${sans};font-size:11px;line-height:16px;color:#8b7c6e;text-transform:uppercase">${name}</td></tr>
<tr><td style="${sans};font-size:16px;line-height:22px;color:#33271f"><strong>${facts[at]}</strong></td></tr></table></td>`,
  );
  // One outer row with a table of its own, so that picture, heading, text, facts and button stack
  // inside a single cell. The picture has its size both as attributes and as style, 600 by 400.
  return `<tr><td><table width="600" ${table}><tr><td><a href="${link}" target="_blank"><img src="${picture(image)}" width="600" height="400" alt="${title}" style="display:block;width:600px;height:400px"></a></td></tr>
<tr><td style="padding:28px 40px 0"><table width="520" ${table}><tr><td width="44" valign="top" style="${font};font-size:30px;line-height:34px;color:#c98f6b">${number}</td><td style="${font};font-size:26px;line-height:32px;color:#33271f">${title}</td></tr></table></td></tr>
<tr><td style="padding:12px 40px 20px;${font};font-size:17px;line-height:26px;color:#55473c">${text}</td></tr>
<tr><td style="padding:0 40px"><table width="520" ${table}><tr>${cells.join("")}</tr></table></td></tr>
<tr><td align="left" style="padding:16px 40px 44px"><table ${table} class="button"><tr><td bgcolor="#9b4a2f" style="border-radius:3px"><a href="${link}#map" target="_blank" style="display:inline-block;padding:13px 26px;${sans};font-size:15px;color:#ffffff;text-decoration:none">Show the map</a></td></tr></table></td></tr></table></td></tr>`;
}

/**
 * Closes the inner table, its cell and row, and then the outer table, in the reverse order of
 * `head`. The 1 by 1 picture comes after them, directly in the body.
 */
const foot = `<tr><td align="center" bgcolor="#33271f" style="padding:28px 40px;${sans};font-size:12px;line-height:19px;color:#cbbba9">You get this letter because you asked for it on slowweekends.example.<br><a href="https://news.slowweekends.example/stop?reader=7f3a91" style="color:#ffffff">Stop the letter</a> &nbsp;|&nbsp; <a href="https://news.slowweekends.example/48" style="color:#ffffff">Read it in the browser</a><br>Slow Weekends, Mühlgasse 9, Seebrück</td></tr></table></td></tr></table>
<img src="https://news.slowweekends.example/open/7f3a91.gif" width="1" height="1" alt=""></body></html>`;
