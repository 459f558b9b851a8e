/*
 * Lets a text embed videos of a few services. An inline rule recognises the form, picks the
 * service by its name and stores the video's id in a token. The renderer looks the service up
 * again by that name and draws an iframe from its size and address.
 */
import type { MarkdownIt } from "markdown-it";
import { own } from "../../../core/own.ts";

interface Service {
  /** Finds the video in an address. */
  pattern: RegExp;
  /**
   * Numbers are pixels; a share of the space is written as a string such as "100%".
   */
  size: [width: number | string, height: number | string];
  /** Comes before the video's id, and after it. */
  address: [before: string, after?: string];
}

const services: Readonly<Record<string, Service>> = {
  youtube: {
    pattern: /(?:youtu\.be\/|[?&]v=|\/(?:embed|v|shorts)\/)([\w-]{11})(?![\w-])/,
    size: [640, 390],
    address: ["https://www.youtube.com/embed/"],
  },
  vimeo: {
    pattern: /vimeo\.com\/(?:.*\/)?(\d+)/,
    size: [500, 281],
    address: ["https://player.vimeo.com/video/"],
  },
  vine: {
    pattern: /vine\.co\/v\/(\w{11})(?!\w)/,
    size: [600, 600],
    address: ["https://vine.co/v/", "/embed/simple"],
  },
  prezi: {
    pattern: /prezi\.com\/([^/?]+)/,
    size: [550, 400],
    address: ["https://prezi.com/embed/", "/"],
  },
  osf: {
    pattern: /osf\.io\/(\w+)/,
    size: ["100%", "100%"],
    address: ["https://mfr.osf.io/render?url=https://osf.io/", "/download"],
  },
};

/**
 * Anchored, because it is tried on the source cut off at the current position. The address ends at
 * the first closing parenthesis.
 */
const FORM = /^@\[(\w+)\]\(([^)]*)\)/;

/** "@[youtube](address)" shows the video. */
export function qvdVideo(parser: MarkdownIt): void {
  parser.inline.ruler.before("emphasis", "video", (state, isSilent) => {
    const [whole, name = "", target = ""] = FORM.exec(state.src.slice(state.pos)) ?? [];
    // Names are matched without regard to case. An unknown one, even "constructor", leaves the
    // text to the other rules.
    const service = own(services, name.toLowerCase());
    if (!whole || !service) {
      return false;
    }
    if (!isSilent) {
      const token = state.push("video", "", 0);
      token.info = name.toLowerCase();
      // A target that doesn't fit the pattern is taken for the id itself.
      token.content = service.pattern.exec(target)?.[1] ?? target.trim();
    }
    // Has to move in silent mode too, as markdown-it skips the form by it.
    state.pos += whole.length;
    return true;
  });
  parser.renderer.rules.video = (tokens, at) => {
    const { info = "", content = "" } = tokens[at] ?? {};
    const service = own(services, info);
    // An empty address leaves no id, and then nothing is drawn.
    return service && content ? drawVideo(info, content, service) : "";
  };
}

function drawVideo(name: string, id: string, { size, address }: Service): string {
  const [width, height] = size;
  const [before, after = ""] = address;
  // Encoding keeps a double quote in the id from ending the attribute: 1"onload=x becomes
  // 1%22onload%3Dx.
  const source = before + encodeURIComponent(id) + after;
  return (
    '<div class="embed-responsive embed-responsive-16by9">' +
    `<iframe class="embed-responsive-item ${name}-player" type="text/html" width="${width}" height="${height}" src="${source}" frameborder="0" allowfullscreen></iframe>` +
    "</div>"
  );
}
