import {
  type AuthorPart,
  PARSE_AUTHOR_PARTS,
  type PartName,
  REG_AUTHOR_REST,
} from "./authorParts.ts";

interface FormatPart {
  part: PartName;
  isOptional?: boolean;
}

const optional = (part: PartName): FormatPart => ({ part, isOptional: true });

const PARSE_AUTHOR_FORMATS: readonly (readonly FormatPart[])[] = [
  [optional("prefix"), { part: "namefirst" }, optional("date"), optional("time")],
  [optional("prefix"), optional("time"), optional("date"), optional("time"), { part: "namelast" }],
];

/** A name or an address alone proves nothing. */
const MIN_WEIGHT = 30;

/** Only such lines hold a date or a time or end like an introduction; most do neither. */
const MAY_INTRODUCE = /\d{4}|\d[-:./]\d|:$/;

/** Reads text that may be the line with which a mail program introduces a quote. */
export function parseAuthorText(text: string): AuthorPart | undefined {
  const line = text
    .replace(/,/g, " ")
    .replace(/[^\S\n]+/g, " ")
    .replace(/ ?\n ?/g, "\n")
    .trim();
  if (!MAY_INTRODUCE.test(line)) {
    return undefined;
  }
  for (const format of PARSE_AUTHOR_FORMATS) {
    const author = parseFormat(format, line);
    if (author && author.weight > MIN_WEIGHT && (author.datetime || isIntroduction(line, author))) {
      return author;
    }
  }
  return undefined;
}

/** Without a date, a line may as well be a signature or a sentence of the writer's own. */
function isIntroduction(line: string, { name = "", email }: AuthorPart): boolean {
  const words = name.split(/\s/);
  const isWrittenSmall = email !== undefined && isSmall(name);
  const isSentence = words.length > 5 || (!isWrittenSmall && words.some(isWordOfSentence));
  return line.endsWith(":") && !isSentence;
}

/** Georgian names have no capitals. */
const isSmall = (text: string) =>
  /^[^\u10d0-\u10ff]/.test(text) && text.slice(0, 1) !== text.slice(0, 1).toUpperCase();

const SMALL_WORD_OF_NAMES =
  /^(af|al|av|bin|bint|da|de|del|della|den|der|di|do|dos|du|e|el|ibn|la|le|los|oglu|oğlu|qızı|ten|ter|van|via|von|y|zu|zur|ван|де|дер|ибн|ла|оглу|оглы|кызы|фон)$/;

const isWordOfSentence = (word: string) => isSmall(word) && !SMALL_WORD_OF_NAMES.test(word);

function parseFormat(format: readonly FormatPart[], line: string): AuthorPart | undefined {
  let author: AuthorPart = { weight: 0 };
  let rest = line;
  for (const { part, isOptional } of format) {
    const found = parsePart(part, rest);
    if (found) {
      author = mergeAuthorData(author, found.data);
      rest = rest.slice(found.length).trim();
    } else if (!isOptional) {
      return undefined;
    }
  }
  return REG_AUTHOR_REST.test(rest) ? author : undefined;
}

function parsePart(part: PartName, text: string): { data: AuthorPart; length: number } | undefined {
  for (const { pattern, read } of PARSE_AUTHOR_PARTS[part]) {
    const match = pattern.exec(text);
    const data = match && read(match);
    if (data) {
      return { data, length: match[0].length };
    }
  }
  return undefined;
}

/** Of two times the first one counts. */
function mergeAuthorData(author: AuthorPart, found: AuthorPart): AuthorPart {
  const datetime = found.datetime && { ...found.datetime, ...author.datetime };
  return {
    ...author,
    ...found,
    weight: author.weight + found.weight,
    ...(datetime && { datetime }),
  };
}
