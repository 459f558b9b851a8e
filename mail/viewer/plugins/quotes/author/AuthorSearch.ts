import type { AuthorPart } from "./authorParts.ts";
import { parseAuthorText } from "./parseAuthorText.ts";

const MAX_LINES = 4;
/** No author line is longer; reading on would only cost time. */
const MAX_LENGTH = 1000;

/** Takes in the lines next to a quote, the nearest first, and finds the author in them. */
export class AuthorSearch {
  author: AuthorPart | undefined;
  /** The nearest and the farthest text of the author line. */
  firstNode: Text | undefined;
  lastNode: Text | undefined;

  private lines = "";
  private lineCount = 0;
  private line = "";
  private latestNode: Text | undefined;

  constructor(private readonly isBackward: boolean) {}

  get hasLine(): boolean {
    return /\S/.test(this.line);
  }

  get hasText(): boolean {
    return this.lineCount > 0 || this.hasLine;
  }

  addText(node: Text): boolean {
    this.line = this.join(this.line, node.data.replace(/[\r\n]+/g, " "));
    if (/\S/.test(node.data)) {
      this.firstNode ??= node;
      this.latestNode = node;
    }
    return this.lines.length + this.line.length <= MAX_LENGTH;
  }

  /** Answers false when nothing beyond this line can belong to the author line. */
  endLine(): boolean {
    const { line, hasLine } = this;
    this.line = "";
    if (!hasLine) {
      return !this.lines;
    }
    this.lines = this.lines ? this.join(this.join(this.lines, "\n"), line) : line;
    this.lineCount += 1;
    if (this.lineCount > MAX_LINES || this.lines.length > MAX_LENGTH) {
      return false;
    }
    this.take(parseAuthorText(this.lines));
    return true;
  }

  /** Tries the text so far with an end that is only the beginning of the next text. */
  endWith(tail: string): boolean {
    this.take(parseAuthorText(`${this.lines}\n${this.line}${tail}`));
    return this.author !== undefined;
  }

  /** A further line may add the date, but no words of the message to the name. */
  private take(author: AuthorPart | undefined): void {
    const held = this.author;
    if (
      author &&
      (!held || (author.weight > held.weight && (!held.name || held.name === author.name)))
    ) {
      this.author = author;
      this.lastNode = this.latestNode;
    }
  }

  private join(read: string, next: string): string {
    return this.isBackward ? next + read : read + next;
  }
}
