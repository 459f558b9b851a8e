import "../kit/Theme/look.css";
import "./compose.css";
import { proxiedJsCall } from "./native.ts";
import { offerQuote } from "./offerQuote.ts";
import { QuotesHtml } from "./QuotesHtml.ts";
import { startCompose } from "./startCompose.ts";

/** For the scripts of the template and of the native application. */
Object.assign(globalThis, { Quotes: QuotesHtml, startCompose, offerQuote, proxiedJsCall });
