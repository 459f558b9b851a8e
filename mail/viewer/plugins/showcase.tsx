/*
 * Draws two sample messages, a letter and a notice, once for desktop and once for touch, each with
 * a set of plugins from the registry. What a plugin asks of its host becomes a line of text passed
 * to report, which the sample shows below the message.
 */
import { Row, Section } from "../../kit/showcase/Section.tsx";
import type { PluginFactory } from "../plugin.ts";
import registry from "./registry.ts";
import { langs, letter, notice } from "./showcase/letter.ts";
import { SampleMessage } from "./showcase/SampleMessage.tsx";
import "./translate/pageTranslator.fixture.js";

type Report = (call: string) => void;

/**
 * Kept outside the component so that the function stays the same between renders: SampleMessage
 * builds its plugins again whenever makePlugins changes.
 */
const letterPlugins = (report: Report): PluginFactory[] => [
  () => new registry.LinkPreprocessor({ clientInfoRedirectParams: { client: "showcase" } }),
  () => new registry.Facts({ openMap: (query) => report(`Open the map at "${query}"`) }),
  () => new registry.QuotesPlugin(),
  () =>
    new registry.TranslateMessageBar({
      initHandler: async () => ({ langs, recent: ["en", "tr"] }),
      // The language just picked comes first, so "tr" gives "tr", "en".
      updateRecent: async (lang) => [lang, "en"],
      replyWithTranslator: (mid, from, to) => report(`Answer ${mid}, from ${from} to ${to}`),
      helpUrl: "#help",
    }),
  () => new registry.DownloadMessageBar(),
];

const noticePlugins = (report: Report): PluginFactory[] => [
  () => new registry.PhishingMessageBar({ onMessageDelete: (mid) => report(`Delete ${mid}`) }),
  () => new registry.WaitingForReplyBar((mid) => report(`Stop waiting for ${mid}`)),
  () => new registry.DeletedMessageBar(),
  () => new registry.SpamMessageBar(),
  () => new registry.SpamReasonBar((mid) => report(`${mid} is no spam`)),
];

/** What hosts can put into and above messages, with and without a pointer. */
export function MessagePlugins() {
  // Both samples get the same factories, yet separate plugin instances, since each SampleMessage
  // calls them for itself.
  return [false, true].map((isTouch) => (
    <Section key={String(isTouch)} title={`Messages, ${isTouch ? "touch" : "desktop"}`}>
      <Row title="translation, download, addresses, counted links, quotes">
        <SampleMessage isTouch={isTouch} message={letter} makePlugins={letterPlugins} />
      </Row>
      <Row title="notices">
        <SampleMessage isTouch={isTouch} message={notice} makePlugins={noticePlugins} />
      </Row>
    </Section>
  ));
}
