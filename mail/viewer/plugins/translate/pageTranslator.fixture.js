/**
 * Stands in for the script of the page-translation service: says behind each text which language
 * it is now in, and fails where a text says "untranslatable".
 */
window.pageTranslation = {
  PageTranslator: class {
    handlers = {};

    constructor({ element }) {
      this.element = element;
    }

    translate(_fromLang, toLang) {
      setTimeout(() => {
        if (this.element.textContent.includes("untranslatable")) {
          this.handlers.error();
          return;
        }
        const texts = document.createTreeWalker(this.element, NodeFilter.SHOW_TEXT);
        while (texts.nextNode()) {
          const text = texts.currentNode;
          text.data = text.data.replace(/\S(?=\s*$)/, `$& (${toLang})`);
        }
        this.handlers.complete();
      }, 200);
    }

    on(event, handler) {
      this.handlers[event] = handler;
    }

    halt() {
      this.handlers = {};
    }
  },
};
