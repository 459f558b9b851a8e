import { useContext, useEffect, useState } from "react";
import { wait } from "../../../mail/viewer/models/backoff.ts";
import { ComponentsContext } from "../ComponentsContext.ts";
import { Picture } from "../Picture.tsx";
import { SidebarContext } from "../SidebarContext.ts";
import "./MemoriesWidget.css";

export interface Memories {
  empty?: boolean;
  title?: string;
  /** Addresses of pictures, the cover first. */
  pictures?: string[];
  /** Address of the album. */
  album?: string;
}

export interface MemoriesProperties {
  /** Shows more than the cover. */
  expanded: boolean;
}

const MOST_PICTURES = 5;
/** Milliseconds that a slow server may hold up the panel; its answer is of no use afterwards. */
const PATIENCE = 3000;
/** Keeps the cover's place. */
const loading: Memories = { pictures: [""] };

interface Props extends MemoriesProperties {
  memories?: Memories | undefined;
}

/** Asks the server when the page brought no memories. */
export function MemoriesWidget({ expanded, memories: given }: Props) {
  const { api, uid, getText, sendMetric, waitFor } = useContext(SidebarContext);
  const { Link } = useContext(ComponentsContext);
  const [loaded, setLoaded] = useState(loading);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once
  useEffect(() => {
    if (!given && api) {
      const answer = api.load("get-memories", { uid }).catch(() => {});
      waitFor(Promise.race([answer, wait(PATIENCE)]).then((data) => setLoaded(Object(data))));
    }
  }, []);

  const { empty, title, pictures, album } = given ?? loaded;
  if (empty) {
    return null;
  }
  return (
    <section className="SidebarCard SidebarMemories" aria-label={getText("memories")}>
      <Link
        href={album}
        className="SidebarMemories-link"
        onClick={() => sendMetric({ event: "tap", widget: "memories" })}
      >
        <h2 className="SidebarMemories-title">{title || getText("memories")}</h2>
        {pictures?.length ? (
          <div className="SidebarMemories-pictures">
            {pictures.slice(0, expanded ? MOST_PICTURES : 1).map((picture) => (
              <Picture key={picture} address={picture} />
            ))}
          </div>
        ) : (
          <p className="SidebarMemories-hint">{getText("noMemories")}</p>
        )}
      </Link>
    </section>
  );
}
