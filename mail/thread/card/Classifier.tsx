import { events } from "../../shared/eventBus.ts";
import type { CardProps } from "../types.ts";
import { Classifier as ClassifierView } from "./classifier/Classifier.tsx";

/** A question about the message that the native application words; the page reports the answer. */
export function Classifier({ mid, classifier }: Pick<CardProps, "mid" | "classifier">) {
  if (!classifier) {
    return null;
  }
  const { title, subtitle, yes, no } = classifier;
  return (
    <ClassifierView
      className="classifierWrapper"
      title={title}
      subtitle={subtitle}
      accept={{ title: yes, onClick: () => events.emit("classifierOnClick", "yes", mid) }}
      deny={{ title: no, onClick: () => events.emit("classifierOnClick", "no", mid) }}
      type="android"
      // The theme that the page started in, whatever the thread has changed to since.
      theme={ThreadSettings.darkTheme ? "dark" : ""}
    />
  );
}
