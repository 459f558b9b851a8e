import address from "./font/pageFont.woff2";

/**
 * Runs before each browser test: text without a font of its own has the pages' font, so that it
 * measures the same wherever tests run.
 */
const font = new FontFace("Page Font", `url(${address})`, { weight: "400 700" });
document.fonts.add(await font.load());

const style = document.head.appendChild(document.createElement("style"));
style.textContent = 'html { font-family: "Page Font"; }';
