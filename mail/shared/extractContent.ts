/** In one piece: no call takes as many arguments as a long log has lines. */
export function extractContent(node: Node): DocumentFragment {
  const content = document.createRange();
  content.selectNodeContents(node);
  return content.extractContents();
}
