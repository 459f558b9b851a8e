/** Tabs, copy buttons and cuts in marked-up texts answer to clicks from the first load of this on. */

const listen = (selector: string, act: (target: Element) => void) =>
  document.addEventListener("click", ({ target }) => {
    // Looks at the clicked element itself and not at those around it, so a click on a child of a
    // tab or button does not count.
    if (target instanceof Element && target.matches(selector)) {
      act(target);
    }
  });

listen(".qvd .qvd-tab", (tab) => {
  const strip = tab.parentElement;
  const block = strip?.parentElement;
  if (
    !block?.matches(".qvd .qvd-tabs") ||
    !strip?.matches(".qvd .qvd-tab-list") ||
    tab.classList.contains("active")
  ) {
    // Tabs outside the expected nesting are left alone, and the active one has nothing to change.
    return;
  }
  const panels = block.querySelectorAll(".qvd .qvd-tab-panel");
  // Tabs and panels pair up by place: the second tab shows the second panel. A tab without a panel
  // is still marked.
  block.querySelectorAll(".qvd .qvd-tab").forEach((each, place) => {
    const isActive = each === tab;
    each.classList.toggle("active", isActive);
    each.setAttribute("aria-selected", String(isActive));
    // Only the active tab can be reached with the Tab key.
    each.setAttribute("tabindex", isActive ? "0" : "-1");
    panels[place]?.classList.toggle("active", isActive);
  });
});

listen(".qvd .qvd-cut-title", (title) => title.parentElement?.classList.toggle("open"));

listen(".qvd-clipboard-button", (button) => {
  const code = button.parentElement?.querySelector<HTMLElement>("pre code");
  if (code) {
    copy(code.textContent).then(
      () => showCheckMark(button),
      // Who refuses the clipboard sees no check mark.
      () => {},
    );
  }
});

async function copy(text: string): Promise<void> {
  // Browsers offer this object only in secure contexts; elsewhere the old command has to do.
  if (navigator.clipboard) {
    await navigator.clipboard.writeText(text);
    return;
  }
  const area = document.createElement("textarea");
  area.value = text;
  area.style.cssText = "position: absolute; left: 1000%";
  // A text area must be in the page to be selected, so it stands far outside the view.
  document.body.append(area);
  area.select();
  const isCopied = document.execCommand("copy");
  area.remove();
  // The command reports failure by its result; the error turns it into a rejection, as with the
  // clipboard.
  if (!isCopied) {
    throw new Error("The text was not copied");
  }
}

/** Other texts of the page may have animations of the same name. */
function showCheckMark(button: Element): void {
  const id = `visibileAnimation-${button.getAttribute("data-animation")}`;
  const animation = button.querySelector(`[id="${id}"]`);
  if (animation instanceof SVGAnimationElement) {
    animation.beginElement();
  }
}
