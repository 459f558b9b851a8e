const WEB_ADDRESS = /^https?:\/\//i;

/** Video addresses come as marked text. Only a web address becomes a link: the text is the mail's. */
export function linkVideos(content: HTMLElement): void {
  for (const span of Array.from(content.querySelectorAll("span.wmi-video-link"))) {
    const address = span.textContent ?? "";
    if (WEB_ADDRESS.test(address)) {
      const link = document.createElement("a");
      link.href = address;
      link.textContent = address;
      link.target = "_blank";
      span.replaceWith(link);
    }
  }
}
