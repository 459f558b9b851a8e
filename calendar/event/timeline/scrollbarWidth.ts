let width = 0;

/** How much room a vertical scroll bar takes in this browser. */
export function getScrollbarWidth(): number {
  // A page that isn't laid out yet gives 0, too: that is measured again.
  width ||= measure();
  return width;
}

function measure(): number {
  const probe = document.createElement("div");
  probe.style.overflowY = "scroll";
  document.body.append(probe);
  const measured = probe.offsetWidth - probe.clientWidth;
  probe.remove();
  return measured;
}
