/*
 * Checks how a bare tile looks for given props: the colour and text of its badge, the shortened
 * name, the picture and the folded corner. Colours and addresses are compared in the form in which
 * the browser hands them back, not as they were written.
 */
import { expect, it } from "vitest";
import { mount } from "../../../kit/mount.ts";
import { Attachment } from "./Attachment.tsx";

const revised = { updatedAttachmentsExp: true };

/**
 * Without "shown", the badge is expected to carry the ext unchanged; without "color", its text is
 * white.
 */
interface BadgeCase {
  ext: string | undefined;
  ground: string;
  color?: string;
  shown?: string;
  isKovra?: boolean;
  updatedAttachmentsExp?: boolean;
}

// "constructor" is a name that plain objects inherit, so a careless lookup of colours would find a
// function there; it must get the grey of unknown types. Texts such as "document" are cut to five
// letters and an ellipsis. The same "zip" has different colours with and without the revised look.
it.each<BadgeCase>([
  { ext: "PDF", ground: "#e75a5a" },
  { ext: "text", ground: "#a5a4a3" },
  { ext: "document", ground: "#a5a4a3", shown: "docum…" },
  { ext: "constructor", ground: "#a5a4a3", shown: "const…" },
  { ext: undefined, isKovra: true, ground: "#a5a4a3", shown: "" },
  { ext: "zip", ground: "#ffe755" },
  { ext: "zip", ...revised, ground: "#ffdf00", color: "#000000" },
  { ext: "doc", ...revised, ground: "#004acb" },
  { ext: "mov", ...revised, ground: "#8f6cdc" },
])("colours the badge of $ext with $ground", ({ ground, color = "#fff", shown, ...props }) => {
  const { container } = mount(<Attachment {...props} />);
  const badge = container.querySelector<HTMLElement>(".ext");
  // Browsers rewrite colours, for instance #fff as rgb(255, 255, 255). Sending the wanted ones
  // through a style as well makes both sides comparable.
  const wanted = document.createElement("div").style;
  Object.assign(wanted, { backgroundColor: ground, color });
  expect(badge?.style.backgroundColor).toBe(wanted.backgroundColor);
  expect(badge?.style.color).toBe(wanted.color);
  expect(badge?.textContent).toBe(shown ?? props.ext);
});

// Only the last ending goes, so "archive.tar.gz" keeps its ".tar". A name without a dot, with
// nothing after it, or with Cyrillic letters there stays whole.
it.each([
  ["report.final.pdf", "report.final"],
  ["archive.tar.gz", "archive.tar"],
  ["README", "README"],
  ["the end.", "the end."],
  ["письмо.док", "письмо.док"],
])("shows the name %s as %s", (name, shown) => {
  const { container } = mount(<Attachment name={name} />);
  expect(container.textContent).toBe(shown);
});

it("shows a folder by its name alone, and a picture without name and size", () => {
  const file = { name: "Holidays", size: "2 MB", isKovra: true };
  const { container, draw } = mount(<Attachment ext="folder" {...file} />);
  expect(container.textContent).toBe("Holidays");

  // Quote, backslash and bracket could each end or change a url() in CSS if the address were put
  // in as it is.
  const address = `https://pictures.test/a"b\\c).png`;
  draw(<Attachment ext="png" image={address} {...file} />);
  expect(container.textContent).toBe("png");
  const tile = container.querySelector<HTMLElement>(".with-preview");
  // Inside the quotes only the quote and the backslash need a backslash before them: a"b\c becomes
  // a\"b\\c, and the bracket stays.
  expect(tile?.style.backgroundImage).toBe(`url("${address.replace(/["\\]/g, "\\$&")}")`);
});

it("folds the corner of revised tiles that can be tapped and show no picture", () => {
  // The given props come after the revised look and can switch it off again, as the last case
  // does.
  const hasFold = (props: Parameters<typeof Attachment>[0]) =>
    mount(<Attachment ext="doc" {...revised} {...props} />).container.querySelector("svg") !== null;
  const onClick = () => {};
  // The one combination with a fold. Each case after it changes a single condition and must lose
  // the fold.
  expect(hasFold({ onClick })).toBe(true);
  expect(hasFold({})).toBe(false);
  expect(hasFold({ onClick, image: "a.png" })).toBe(false);
  expect(hasFold({ onClick, ext: "folder" })).toBe(false);
  expect(hasFold({ onClick, updatedAttachmentsExp: false })).toBe(false);
});
