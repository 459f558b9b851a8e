import { useEffect } from "react";
import { useSelector } from "react-redux";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import { getFields } from "../../core/dates/dates.ts";

/** Keeps today's day in the tab's icon: each has a picture of its own. */
export function Favicon() {
  const date = useSelector(getCurrentDate);
  const day = date === null ? null : getFields(date).day;
  useEffect(() => {
    if (day === null) {
      return;
    }
    for (const icon of document.head.querySelectorAll('link[rel="icon"]')) {
      // The attribute, not the property: that one begins with the host, which may be all numbers.
      const address = icon.getAttribute("href") ?? "";
      icon.setAttribute("href", address.replace(/\d{1,2}(?=\.)/, String(day)));
    }
  }, [day]);
  return null;
}
