/*
 * Plays the translator of a message. The stored translation holds whichever text the page isn't
 * showing, so translating and going back are one and the same swap with the body. The translator
 * record tells which of the two is shown, and changes to it keep its other fields.
 */
import type { TranslatorRecord } from "../../mail/thread/types.ts";
import type { OpenThread } from "./OpenThread.ts";

const LANGUAGES = ["English", "French", "German", "Spanish", "Turkish"];

/** Turns the message into the reader's language, and back with the next tap. */
export function translate(thread: OpenThread, mid: string): void {
  changeTranslator(thread, mid, { loading: true });
  thread.afterNetwork(() => {
    // Looked up after the wait, since the message may have been deleted meanwhile.
    const message = thread.find(mid);
    if (!message?.translation) {
      changeTranslator(thread, mid, { loading: false, errorMessage: "Couldn't translate it" });
      return;
    }
    const original = message.record.body;
    // Read before the swap. On the first tap it is false, so the choice of languages is disabled
    // and the button says “Show original”; the second tap reverses both.
    const isTranslated = message.record.translator?.selectionDisabled === true;
    thread.update(mid, { body: message.translation });
    message.translation = original;
    changeTranslator(thread, mid, {
      loading: false,
      selectionDisabled: !isTranslated,
      submitButtonText: isTranslated ? "Translate" : "Show original",
    });
  });
}

export async function chooseLanguage(
  thread: OpenThread,
  mid: string,
  side: "sourceLang" | "targetLang",
): Promise<void> {
  const language = await thread.phone.choose("Language", LANGUAGES);
  if (language) {
    changeTranslator(thread, mid, { [side]: language });
  }
}

function changeTranslator(
  thread: OpenThread,
  mid: string,
  change: Partial<TranslatorRecord>,
): void {
  // A message whose translator was disabled stays without one, even if a late answer arrives.
  const translator = thread.find(mid)?.record.translator;
  if (translator) {
    thread.update(mid, { translator: { ...translator, ...change } });
  }
}
