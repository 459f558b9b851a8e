/*
 * Plays the native side of the compose page. What the page reports is merged into a draft that
 * belongs to the module, and getValues() hands this draft out as template values. The buttons
 * either replace the draft and reload the page, or call functions of the page as it stands.
 */
import type { Conversation } from "../mailbox/letter.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";
import type { Phone } from "./Phone.ts";

const TEXTS = ["Thank you!", "See you tomorrow.\nWill you bring the plans?", "Talk soon,\n"];
const SIGNATURE = "Nora Lind, Harbour Festival";

/** It outlives the page: another theme or device goes on with the same words. */
let draft: TemplateValues = {};

/** The compose screen, whose page holds the body of the mail. */
export class Writing {
  constructor(
    private readonly phone: Phone,
    private readonly conversation: Conversation,
  ) {}

  readonly native = {
    contentChanged: (html: string) => this.keep({ body: html }),
    quoteExpanded: () => this.keep({ render_show_quote: false }),
    getQuote: () => this.quote(),
  };

  readonly actions = {
    "New mail": () => this.begin({ render_show_quote: false }),
    Reply: () => this.begin({ render_show_quote: true }),
    "Insert text": () => this.insertText(),
    Sign: () => this.phone.call("insertTrailingTextAndRestoreSelection_body", SIGNATURE),
  };

  getValues = (): TemplateValues => draft;

  onTapBelow = (): void => this.edit();

  private edit(): void {
    this.phone.call("startEditing_body");
  }

  private keep(change: TemplateValues): void {
    draft = { ...draft, ...change };
  }

  private begin(fresh: TemplateValues): void {
    // The draft is replaced as a whole, not merged as in keep(), so no body of the last mail is
    // left in it. This has to come before the reload.
    draft = fresh;
    this.phone.reload();
  }

  private async insertText(): Promise<void> {
    const text = await this.phone.choose("Insert text", TEXTS);
    // A closed sheet gives undefined, and then the page is left alone.
    if (text) {
      this.phone.call("insertTextInCurrentCursorPosition_body", text);
      this.edit();
    }
  }

  private quote(): string {
    const [answered] = this.conversation.messages;
    if (!answered) {
      return "";
    }
    const { record, inlineImages } = answered;
    const [sender] = record.fields.from;
    // Puts the address of each inline picture wherever the body names it by its cid. Splitting and
    // joining replaces all occurrences and takes the id literally, whatever characters it has.
    const body = Object.entries(inlineImages).reduce(
      (html, [id, address]) => html.split(`cid:${id}`).join(address),
      record.body,
    );
    // An empty name falls back to the email, too, which ?? wouldn't do.
    return `<br><div>${record.time}, ${sender?.name || sender?.email}:</div><blockquote>${body}</blockquote>`;
  }
}
