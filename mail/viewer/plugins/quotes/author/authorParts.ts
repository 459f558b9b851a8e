/*
 * Describes with regular expressions the pieces of an author line, and turns each match into a
 * partial AuthorPart. parseAuthorText goes through the parts in the order of a format, takes the
 * first pattern whose reader gives something, cuts the match off the line and merges what was
 * read, adding the weights. The patterns are anchored at the start and ignore case. They rely on
 * text in which commas have become spaces and runs of blanks a single one, so one space in a
 * pattern is enough.
 */
import type { QuoteDatetime } from "../types.ts";
import { getMonthByName } from "./getMonthByName.ts";

/** What one piece of an author line tells; the weights say how surely it is one. */
export interface AuthorPart {
  /**
   * Weights of merged parts add up, and parseAuthorText wants more than 30: a name alone gives 30
   * and fails, a name with a verb gives 35 and passes.
   */
  weight: number;
  name?: string;
  email?: string;
  datetime?: QuoteDatetime;
}

/**
 * Index 0 is the whole match, which the readers skip; a group that took no part is undefined,
 * hence their empty defaults.
 */
type Groups = (string | undefined)[];

interface PartPattern {
  pattern: RegExp;
  /** Gives nothing when the match turns out to be ordinary text. */
  read(groups: Groups): AuthorPart | undefined;
}

export type PartName = "prefix" | "date" | "time" | "namefirst" | "namelast";

/**
 * Used in lookaheads to find the end of a word, since \b knows only ASCII letters and would see no
 * difference between a Cyrillic letter and a space.
 */
const LETTER = "[a-z\\u00c0-\\u10ff]";
const ON = "\\[?(?:on )?";
const WEEKDAY_ON = "\\[?(?:on (?:[^\\s\\d]+ )?)?";
const DAY = "(\\d{1,2})(?:st|nd|rd|th)?";
const WORD = "([^\\s\\d]+)";
// "2020 г." and "2020 р.", but not the first letter of a name.
const YEAR = `(\\d{4})(?: [гр](?!${LETTER})\\.?)?\\]?`;
const SEPARATOR = "[./-]";
// Not the beginning of Amanda.
const HALF_DAY = `[ap](?:m|\\.m\\.)(?!${LETTER})`;
const CLOCK = "\\d{1,2}:\\d{2}(?::\\d{2})?";
const ZONE = "[a-z]{0,3}[+-]\\d{2}:?(?:\\d{2})?";
const ZONE_NAME = `(?:utc|gmt|msk|[ecmp][sd]t|[ec]es?t|bst)(?!${LETTER})`;

const QUOTE = '(?:\\\\?")?';
const ADDRESS = "<([^<>@]*@[^<>@]*)>";
const WROTE = "(?:wrote|пишет|пише|піша|написав|напісаў|yazdı|yazıyor|написал(?:а|\\(а\\))?)";
const FROM = "(?:от|пользователь|from|user|ад|від|карыстальнік|користувач|kullanıcı)";
const END = '(?:\\s?"?:)?$';

/**
 * Without the m flag, ^ and the $ in END mean the edges of the whole text, even if it holds line
 * breaks. Without g, no position is kept between calls, so the patterns can be shared.
 */
const starting = (pattern: string) => new RegExp(`^${pattern}`, "i");

/** An author line that begins in one text node may end at the start of the next. */
export const REG_AUTHOR_PART_CONTEXT = starting(`\\)?>\\s?(?:${WROTE})?\\s?:`);
/** What may follow a name that stands first. */
export const REG_AUTHOR_REST = starting(`(?:${WROTE})?${END}`);

const EMAIL = /[\wа-яё.!#$%&'*+/=?^`{|}~-]+@[\wа-яё.-]+/i;

export function getEmailFromString(text: string): string {
  return EMAIL.exec(text)?.[0] ?? "";
}

/** Neither sentences nor dates in a language unknown here are names: the line would hide them. */
const REG_NO_NAME = /[:!?]|\d{4}|[\u0660-\u0669\u06f0-\u06f9]|^[\s\S]{100}/;
/** "As I wrote:" */
const REG_PRONOUN = /^(?:as|on|как|як)\s|(?:^|\s)(?:i|you|he|she|we|they|я|ты|вы|он|она|мы|они)$/i;

/**
 * Both name parts use it, so their patterns must capture the name first and the address second.
 * Undefined sends parsePart on to the next pattern.
 */
function readAuthor([, name = "", address = ""]: Groups): AuthorPart | undefined {
  const trimmed = name.trim();
  if (REG_NO_NAME.test(trimmed) || REG_PRONOUN.test(trimmed)) {
    return undefined;
  }
  const author: AuthorPart = { weight: 0 };
  if (trimmed && trimmed !== "*" && trimmed !== ".") {
    author.name = trimmed;
    author.weight += 30;
  }
  const email = getEmailFromString(address);
  if (email) {
    author.email = email;
    author.weight += 30;
  }
  return author;
}

const pad = (part: number) => String(part).padStart(2, "0");

function numericDate(day: number, month: number, year: number, yearText = `${year}`) {
  return {
    date: `${pad(day)}.${pad(month)}.${yearText}`,
    ts: Date.UTC(year, month - 1, day),
  };
}

const wholeYear = (year: string) => (year.length === 2 ? 2000 : 0) + Number(year);

function wordDate(date: string, day: string, word: string, year: string): AuthorPart {
  const month = getMonthByName(word);
  // An unknown month makes ts false but keeps the written date and its weight.
  const ts = month >= 0 && Date.UTC(Number(year), month, Number(day));
  return { weight: 5, datetime: { date, ts } };
}

/** The first pattern of a part that matches decides it. */
export const PARSE_AUTHOR_PARTS: Record<PartName, readonly PartPattern[]> = {
  prefix: [{ pattern: starting("sent from my (?:ipad|iphone|ipod)"), read: () => ({ weight: 5 }) }],
  date: [
    {
      pattern: starting(
        `(?:on )?(\\d{1,2})/(\\d{1,2})/(\\d{4}|\\d{2})\\s(?:at )?(${CLOCK} ?${HALF_DAY})`,
      ),
      // A 12-hour clock marks the order month, day: "3/4/21 10:00 AM" is 4 March. The next pattern
      // would read 3 April, so this one must come first.
      read: ([, month = "", day = "", year = "", time = ""]) => ({
        weight: 5,
        datetime: { ...numericDate(Number(day), Number(month), wholeYear(year), year), time },
      }),
    },
    {
      pattern: starting(
        `${WEEKDAY_ON}(\\d{1,2})${SEPARATOR}(\\d{1,2})${SEPARATOR}(\\d{4}|\\d{2})(?!\\d)\\]?`,
      ),
      read: ([, first = "", second = "", year = ""]) => {
        // Only a second number above 12 swaps the two: 01/13/2021 is 13 January, 03/04/2021 stays
        // 3 April.
        const isMonthFirst = Number(second) > 12 && Number(first) <= 12;
        const [day, month] = isMonthFirst ? [second, first] : [first, second];
        return {
          weight: 5,
          datetime: numericDate(Number(day), Number(month), wholeYear(year)),
        };
      },
    },
    {
      pattern: starting(`${WEEKDAY_ON}(\\d{4})${SEPARATOR}(\\d{2})${SEPARATOR}(\\d{2})(?!\\d)\\]?`),
      read: ([, year = "", month = "", day = ""]) => ({
        weight: 5,
        datetime: numericDate(Number(day), Number(month), Number(year)),
      }),
    },
    {
      pattern: starting(`${ON}(?:[^\\s\\d]+ ?)?${DAY} ${WORD} ${YEAR}`),
      read: ([, day = "", word = "", year = ""]) =>
        wordDate(`${day} ${word} ${year}`, day, word, year),
    },
    {
      pattern: starting(`${ON}(?:[^\\s\\d]+ )?${WORD} ${DAY} ${YEAR}`),
      read: ([, word = "", day = "", year = ""]) =>
        wordDate(`${word} ${day} ${year}`, day, word, year),
    },
  ],
  time: [
    {
      pattern: starting(
        `\\[?(?:(?:at|в|о|у) )?(${CLOCK}(?:\\s?${HALF_DAY})?(?:\\s?(?:${ZONE}|${ZONE_NAME}))?)\\]?(?: tarihinde)?`,
      ),
      read: ([, time = ""]) => ({ weight: 5, datetime: { time } }),
    },
  ],
  namefirst: [
    {
      pattern: starting(
        `\\*\\s(?:(?:от|пользователь) )?${QUOTE}([^"\\\\[\\]<>]*)${QUOTE}\\s?(?:${ADDRESS})?`,
      ),
      read: readAuthor,
    },
  ],
  namelast: [
    {
      pattern: starting(
        `${FROM}\\s${QUOTE}([^:]*?)${QUOTE}\\s?(?:${ADDRESS}(?:\\s?${WROTE})?)?${END}`,
      ),
      read: readAuthor,
    },
    {
      pattern: starting(`${QUOTE}([^:\\n]*?)${QUOTE}(?:\\s?${ADDRESS}\\s?|\\s)${WROTE}${END}`),
      read: (groups) => {
        const author = readAuthor(groups);
        return author && { ...author, weight: author.weight + 5 };
      },
    },
    {
      // Before an address that stands alone in its quotation marks is the writer's own text.
      pattern: starting(`(?![^:]*\\s"<[^<>]*>":$)${QUOTE}([^:]*?)${QUOTE}\\s?${ADDRESS}${END}`),
      read: readAuthor,
    },
    {
      pattern: starting(`\\\\?"${ADDRESS}\\\\?":$`),
      // The pattern above already takes this line when no backslash stands before its second
      // quotation mark, and gives it 30, which is too little. Here the address doubles as the
      // name, for 60.
      read: ([, address = ""]) => ({ weight: 60, name: address, email: address }),
    },
  ],
};
