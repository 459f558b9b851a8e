import { useEffect } from "react";
import { createRoot, hydrateRoot } from "react-dom/client";
import { Provider, useStore } from "react-redux";
import { CalendarKWHeader } from "./CalendarKWHeader.tsx";

const CONTAINER = "KWHeaderContainer";

/** The server has drawn the bar above the calendar's own part of the page: there it comes to life. */
export default function KWHeaderMount() {
  const store = useStore();
  useEffect(() => {
    const container = document.querySelector(`.${CONTAINER}`);
    // Before anything is drawn: the first drawing goes through these very elements.
    const userMarkup = container?.querySelector(".KWHeader-User")?.innerHTML;
    const header = (
      <Provider store={store}>
        <CalendarKWHeader userMarkup={userMarkup} />
      </Provider>
    );
    if (container) {
      hydrateRoot(container, header);
    } else {
      const place = document.createElement("div");
      place.className = CONTAINER;
      document.body.prepend(place);
      createRoot(place).render(header);
    }
  }, [store]);
  return null;
}
