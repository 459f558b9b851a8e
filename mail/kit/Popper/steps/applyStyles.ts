/*
 * Puts the collected styles and attributes of each placed element on the page, in the write phase.
 */
import type { Modifier } from "@popperjs/core";

/** Writes what the other steps found out; a popup that closes keeps its last place. */
export const applyStyles: Modifier<"applyStyles", object> = {
  name: "applyStyles",
  enabled: true,
  phase: "write",
  requires: ["computeStyles"],
  fn({ state }) {
    for (const [name, element] of Object.entries(state.elements)) {
      // A virtual anchor or a missing arrow has no style to write to.
      if (!(element instanceof HTMLElement)) {
        continue;
      }
      Object.assign(element.style, state.styles[name]);
      for (const [attribute, value] of Object.entries(state.attributes[name] ?? {})) {
        // `false` takes the attribute off and `true` leaves it empty, so a mark like
        // `data-popper-escaped` comes and goes.
        if (value === false) {
          element.removeAttribute(attribute);
        } else {
          element.setAttribute(attribute, value === true ? "" : value);
        }
      }
    }
  },
  // No cleanup is returned, so `destroy` leaves these styles in place.
  effect({ state }) {
    Object.assign(state.elements.popper.style, {
      position: state.options.strategy,
      left: "0",
      top: "0",
      right: "auto",
      bottom: "auto",
      margin: "0",
    });
  },
};
