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
  private hasColon = false;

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
    this.take(this.lines);
    return true;
  }

  /** Many a sentence holds a date and a name; one that introduces a quote ends with a colon. */
  end(): void {
    this.endLine();
    if (!this.hasColon) {
      this.author = undefined;
      this.lastNode = undefined;
    }
  }

  /** Tries the text so far with an end that is only the beginning of the next text. */
  endWith(tail: string): boolean {
    this.take(`${this.lines}\n${this.line}${tail}`);
    return this.author !== undefined;
  }

  private take(text: string): void {
    const author = parseAuthorText(text);
    if (author && (!this.author || completes(author, this.author))) {
      this.author = author;
      this.lastNode = this.latestNode;
      this.hasColon = /:\s*$/.test(text);
    }
  }

  private join(read: string, next: string): string {
    return this.isBackward ? next + read : read + next;
  }
}

/** A further line may add what is missing. What it would change is the message's own text. */
function completes(author: AuthorPart, held: AuthorPart): boolean {
  return (
    author.weight > held.weight &&
    (!held.name || held.name === author.name) &&
    (!held.datetime?.date || held.datetime.date === author.datetime?.date) &&
    (!held.datetime?.time || held.datetime.time === author.datetime?.time)
  );
}
