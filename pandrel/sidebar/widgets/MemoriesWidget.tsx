import { useContext, useEffect, useState } from "react";
import { ComponentsContext } from "../ComponentsContext.ts";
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

interface Props extends MemoriesProperties {
  memories?: Memories | undefined;
}

/** Asks the server when the page brought no memories. */
export function MemoriesWidget({ expanded, memories: given }: Props) {
  const { api, uid, getText, sendMetric, waitFor } = useContext(SidebarContext);
  const { Link } = useContext(ComponentsContext);
  const [loaded, setLoaded] = useState<Memories>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once
  useEffect(() => {
    if (!given && api) {
      waitFor(api.load("get-memories", { uid }).then((data) => setLoaded(Object(data))));
    }
  }, []);

  const { empty, title = getText("memories"), pictures = [], album } = given ?? loaded ?? {};
  if (empty || pictures.length === 0) {
    return null;
  }
  return (
    <section className="SidebarCard SidebarMemories" aria-label={getText("memories")}>
      <Link
        href={album}
        className="SidebarMemories-link"
        onClick={() => sendMetric({ event: "tap", widget: "memories" })}
      >
        <h2 className="SidebarMemories-title">{title}</h2>
        <div className="SidebarMemories-pictures">
          {pictures.slice(0, expanded ? MOST_PICTURES : 1).map((picture) => (
            <img key={picture} src={picture} alt="" />
          ))}
        </div>
      </Link>
    </section>
  );
}
