import { calendarServices } from "../../../settings.ts";
import { toggleActionCard } from "./actionCard.ts";
import { create } from "./create.ts";
import { createUrl, type Endpoint } from "./http.ts";
import type { Logger } from "./logging.ts";
import type { ImageNode, ListNode, QuellNode, StringNode, UserNode } from "./nodes.ts";
import { instanceId } from "./version.ts";
import "./quellary.css";

const HIDDEN = "QuellLink-Hidden";
const WAITING = "QuellLink-Capture";

/** Addresses that are code, not places. */
const isScript = (url: string) => /^\s*(javascript|data|vbscript):/i.test(url);

export interface QuellEnhancerParameters {
  logging: Logger;
  persolithEndpoint?: Endpoint | undefined;
}

type Builders = { [Type in QuellNode["type"]]: (node: Extract<QuellNode, { type: Type }>) => Node };

/** Shows a link that tells what it leads to, in the place of the plain one. */
export class QuellEnhancer {
  private readonly log: Logger;
  private readonly peopleEndpoint: Endpoint;
  private readonly twins = new Map<Element, Element>();

  constructor({ logging, persolithEndpoint }: QuellEnhancerParameters) {
    this.log = logging.child({ name: "QuellEnhancer" });
    const { protocol, hostname } = new URL(calendarServices.people);
    this.peopleEndpoint = { protocol, hostname, ...persolithEndpoint };
  }

  enhance(link: Element, url: string, node: QuellNode): void {
    if (isScript(url)) {
      return;
    }
    const twin = this.createQuellHref(node, url);
    const former = this.twins.get(link);
    link.classList.add(HIDDEN);
    if (former?.isConnected) {
      former.replaceWith(twin);
    } else {
      link.after(twin);
    }
    this.twins.set(link, twin);
  }

  reverse(link: Element): void {
    link.classList.remove(HIDDEN);
    this.twins.get(link)?.remove();
    this.twins.delete(link);
  }

  capture(link: Element): void {
    link.classList.add(WAITING);
  }

  release(link: Element): void {
    link.classList.remove(WAITING);
  }

  createQuellHref(node: QuellNode, url: string): HTMLAnchorElement {
    const twin = createLink("QuellLink", url, this.createQuellNode(node));
    twin.dataset.quellId = instanceId;
    return twin;
  }

  createQuellNode(node: QuellNode): Node {
    const build: ((node: never) => Node) | undefined = Object.getOwnPropertyDescriptor(
      this.builders,
      node.type,
    )?.value;
    if (!build) {
      this.log.warn("Skip quell node (Unsupported)", node);
      return document.createDocumentFragment();
    }
    return build(node as never);
  }

  private readonly builders: Builders = {
    string: createQuellString,
    image: createQuellImage,
    user: (node) => this.createQuellUser(node),
    list: (node) => this.createQuellList(node),
  };

  private createQuellUser({ login, value: person }: UserNode): Node {
    const name = person ? [person.name, person.lastName].filter(Boolean).join(" ") : login;
    const [first = ""] = name;
    const url = createUrl({ ...this.peopleEndpoint, pathname: `/${encodeURIComponent(login)}` });
    const link = createLink(
      "QuellLink-User",
      url,
      create("span", "QuellLink-UserFirstLetter", first),
      name.slice(first.length),
    );
    if (person?.isDismissed) {
      link.classList.add("QuellLink-Strike", "QuellLink-User_dismissed");
    }
    link.dataset.persolith = login;
    return link;
  }

  private createQuellList({ value, separator = "" }: ListNode): Node {
    const list = document.createDocumentFragment();
    value.forEach((node, place) => {
      list.append(...(place > 0 ? [separator] : []), this.createQuellNode(node));
    });
    return list;
  }
}

function createLink(className: string, url: string, ...content: (Node | string)[]) {
  const link = create("a", className, ...content);
  link.href = url;
  link.target = "_blank";
  link.rel = "noreferrer";
  return link;
}

function createQuellString({ value, strike, color, action }: StringNode): Node {
  const text = create("span", "QuellLink-String", value);
  text.classList.toggle("QuellLink-Strike", Boolean(strike));
  text.style.color = color ?? "";
  if (action?.event === "click" && action.type === "halfscreenpreview") {
    const { url } = action;
    // The card is a frame of this page: only pages may come into it.
    if (/^https?:/i.test(url)) {
      text.classList.add("QuellLink-Action");
      text.addEventListener("click", (event) => toggleActionCard(event, url));
    }
  }
  return text;
}

function createQuellImage({ src }: ImageNode): Node {
  const image = create("span", "QuellLink-Image", "\u00a0");
  image.style.backgroundImage = `url(${JSON.stringify(src)})`;
  return image;
}
