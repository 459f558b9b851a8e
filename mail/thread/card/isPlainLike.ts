const COLOUR_MARKERS = [
  "</style>",
  " style=",
  "background:",
  "background-color:",
  "background-image:",
  "bgcolor",
  "color",
];

/** The body brings no colours of its own, so the card's dark styles suffice. */
export function isPlainLike(contentType: string | undefined, body: string | undefined): boolean {
  return (
    contentType === "text/plain" || !body || !COLOUR_MARKERS.some((marker) => body.includes(marker))
  );
}
