/*
 * Holds the state of one widget's quotes and gives out the actions that change it. An action has
 * React derive the next map from the one it holds, then tells the engine, if there is one, that
 * the message body changes size. The two actions for the whole tree report a metric first.
 */
import { useContext, useMemo, useState } from "react";
import { ExternalsContext, PluginsContext } from "../../../contexts.tsx";
import { QUOTES_METRIC_ROOT } from "../../../events.ts";
import { QuotesContext } from "../contexts.tsx";
import type { QuoteTreeState } from "../types.ts";
import {
  collapseSingleQuote,
  expandSingleQuote,
  expandWholeTree,
  getDefaultState,
} from "./quotesTree.ts";

/** Which quotes of a widget's tree are open, for as long as the widget stands, and the changes. */
export function useQuoteTree(widgetId: string) {
  const storage = useContext(QuotesContext);
  const pluginsEngine = useContext(PluginsContext);
  const { log } = useContext(ExternalsContext);
  // The initialiser runs only for the first draw, so open quotes stay open when their markup is
  // replaced later.
  const [state, setState] = useState(() =>
    getDefaultState(storage, storage.getQuoteByWidgetId(widgetId)?.id ?? ""),
  );

  // The actions get the held state from React instead of closing over it, so they stay the same
  // functions while the engine and log do.
  const actions = useMemo(() => {
    const change = (next: (held: QuoteTreeState) => QuoteTreeState) => {
      setState(next);
      pluginsEngine?.handleMessageBodyResize();
    };
    const report = (action: string) => log({ event: [QUOTES_METRIC_ROOT, action] });
    return {
      collapseQuote: (quoteId: string) => change((held) => collapseSingleQuote(held, quoteId)),
      expandSingle: (quoteId: string) => change((held) => expandSingleQuote(held, quoteId)),
      expandAll() {
        report("Expand all");
        change(expandWholeTree);
      },
      /** The whole tree folds behind its root. */
      collapseAll(rootQuoteId: string) {
        report("Collapse all");
        change((held) => collapseSingleQuote(held, rootQuoteId));
      },
    };
  }, [pluginsEngine, log]);

  return { storage, state, ...actions };
}
