/*
 * Shows notes one after another: an InformerManager finds the next one and waits for its time,
 * this component draws it, and closing it asks for another. A change of route, node, language or
 * locked ids ends the manager and starts a new one.
 */
import { useEffect, useRef, useState } from "react";
import { Informer } from "./Informer.tsx";
import { InformerManager, type InformerParams, type ShownNote } from "./InformerManager.ts";

export interface InformerContainerProps extends Partial<InformerParams> {
  route: string;
  node: string;
  onShow?(id: string): void;
  onClose?(id: string): void;
  onAction?(id: string): void;
  className?: string | undefined;
}

/**
 * One shared array, since a new one made on each render would restart the effect below each time.
 */
const none: readonly string[] = [];

/** News of the calendar, one note at a time. */
export default function InformerContainer({
  route,
  node,
  lang = "ru",
  lockedInformers = none,
  onShow,
  onClose,
  onAction,
  className,
}: InformerContainerProps) {
  const [shown, setShown] = useState<ShownNote>();
  const manager = useRef<InformerManager>(undefined);

  const ask = (asked: InformerManager) =>
    asked.showInformer().then(
      (note) => {
        // An answer from a manager that has been replaced is dropped.
        if (asked === manager.current) {
          setShown(note);
          if (note) {
            onShow?.(note.informer.id);
          }
        }
      },
      (error) => console.error(error),
    );

  // biome-ignore lint/correctness/useExhaustiveDependencies: only other notes start it over.
  useEffect(() => {
    const created = new InformerManager({ route, node, lang, lockedInformers });
    manager.current = created;
    ask(created);
    return () => created.clear();
  }, [route, node, lang, lockedInformers]);

  const handleClose = ({ withAction }: { withAction: boolean }) => {
    if (shown && manager.current) {
      (withAction ? onAction : onClose)?.(shown.informer.id);
      // The closing is recorded before the next note is asked for, because that search reads the
      // recorded state.
      manager.current.hideInformer(shown);
      setShown(undefined);
      ask(manager.current);
    }
  };
  return shown ? (
    <Informer data={shown.informer} lang={lang} onClose={handleClose} className={className} />
  ) : null;
}
