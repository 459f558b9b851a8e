/*
 * Draws a single note as a promo box with an icon, a title, a text and one button, each text taken
 * by language. If the note is marked qvd, its text is turned into markup by a renderer loaded on
 * demand; until that is done, or if it fails, the plain text stands in its place. Closing is only
 * reported, and the owner takes the note away.
 */
import { useEffect, useState } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";
import { compose } from "../../../mail/kit/core/modifiers.tsx";
import { Button } from "../../kit/components/Button.ts";
import {
  Corner,
  MessageBox as PlainMessageBox,
  withSizeL,
  withViewPromo,
} from "../../kit/components/MessageBox/index.ts";
import type { Note } from "./manifest.ts";
import "./informer.css";

const cnInformer = cn("Informer");
const MessageBox = compose(withSizeL, withViewPromo)(PlainMessageBox);

export interface InformerProps {
  data: Note;
  lang: string;
  /**
   * withAction is true only when the note's button carries a link and was clicked; the box's own
   * closer reports false.
   */
  onClose(options: { withAction: boolean }): void;
  className?: string | undefined;
}

/** The dialect comes with the first text that needs it. A text that it can't read is shown as it is. */
function useMarkup({ qvd, text }: Note, lang: string): string | undefined {
  const [markup, setMarkup] = useState<string>();
  const source = text?.[lang] ?? "";
  useEffect(() => {
    // The import may finish after the note or language has changed, or after unmounting; the
    // cleanup then makes its result count for nothing.
    let isCurrent = true;
    // Drops the markup of the previous text, which would otherwise stay on screen under the new
    // title until the next result arrives.
    setMarkup(undefined);
    if (qvd) {
      import("./renderQvd.ts")
        .then(({ renderQvd }) => isCurrent && setMarkup(renderQvd(source)))
        .catch((error) => console.error(error));
    }
    return () => {
      isCurrent = false;
    };
  }, [qvd, source]);
  return markup;
}

/** One note. */
export function Informer({ data, lang, onClose, className }: InformerProps) {
  const { title, text, button, iconUrl } = data;
  const markup = useMarkup(data, lang);
  // For the button: a link makes the click an action, a button without one just dismisses the
  // note.
  const close = () => onClose({ withAction: Boolean(button?.link) });
  return (
    <MessageBox
      view="promo"
      size="l"
      layout="functional"
      className={cnInformer(null, [className])}
      onClose={() => onClose({ withAction: false })}
      corner={
        <Corner width={55} side="top-left">
          <img className={cnInformer("Icon")} src={iconUrl} alt="" />
        </Corner>
      }
      actions={
        button?.link ? (
          <Button
            type="link"
            view="action"
            size="m"
            url={button.link}
            target="_blank"
            onClick={close}
          >
            {button.text?.[lang]}
          </Button>
        ) : (
          <Button view="default" size="m" onClick={close}>
            {button?.text?.[lang]}
          </Button>
        )
      }
    >
      <div className={cnInformer("Content")}>
        <div className={cnInformer("Title")}>{title?.[lang]}</div>
        {markup === undefined ? (
          <div className={cnInformer("Text")}>{text?.[lang]}</div>
        ) : (
          <div
            className={cnInformer("Text", ["qvd"])}
            dangerouslySetInnerHTML={{ __html: markup }}
          />
        )}
      </div>
    </MessageBox>
  );
}
