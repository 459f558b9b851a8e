import type { Map as ImmutableMap } from "immutable";
import type { LayerRecord } from "./LayerRecord.ts";

/** The slice `layers`. */
export interface LayersState {
  /** By the text of the id. */
  readonly byId: ImmutableMap<string, LayerRecord>;
  readonly lastUpdateTs: number;
  /** The stored layers were older; never stored itself. */
  readonly initial?: true;
}

/** The slice `layer`: the one that is being edited. */
export interface LayerPageState {
  readonly request: boolean;
  readonly error: unknown;
  readonly deleting: boolean;
  readonly data: LayerRecord | null;
}
