/*
 * Feeds parseAuthorText whole lines and compares what it reads. The first table pairs lines in
 * several languages with the expected name, address, date and time; the second lists look-alikes
 * for which nothing may come back. Each string is the title of its test as well as its input. The
 * tables hold the patterns from two sides: loosening one tends to break the second table,
 * tightening one the first.
 */
import { expect, test } from "vitest";
import { parseAuthorText } from "./parseAuthorText.ts";

const JOHN = { name: "John Smith", email: "john@x.example" };
const IVAN = { name: "Иван Петров", email: "ivan@x.example" };

/**
 * Takes the month from 1, while Date.UTC counts from 0: utc(2020, 1, 5) is 5 January.
 */
const utc = (year: number, month: number, day: number) => Date.UTC(year, month - 1, day);

/**
 * A flat form of what the parser returns; the test puts date, ts and time back under datetime. A
 * ts of false stands for a date whose month word getMonthByName doesn't know, as in "5 січ. 2020".
 */
type Found = { name?: string; email?: string; date?: string; ts?: number | false; time?: string };

/** Lines as mail programs write them; a line break stands where the program wraps. */
const LINES: [string, Found][] = [
  [
    "On Sun, Jan 5, 2020 at 10:00 AM John Smith <john@x.example> wrote:",
    { ...JOHN, date: "Jan 5 2020", ts: utc(2020, 1, 5), time: "10:00 AM" },
  ],
  [
    "On Jan 5, 2020, at 9:05\u202fPM, John Smith\n<john@x.example> wrote:",
    { ...JOHN, date: "Jan 5 2020", ts: utc(2020, 1, 5), time: "9:05 PM" },
  ],
  [
    "On Sunday, January 5th, 2020 at 10:00 AM, John Smith <john@x.example> wrote:",
    { ...JOHN, date: "January 5 2020", ts: utc(2020, 1, 5), time: "10:00 AM" },
  ],
  [
    "On Sunday, January 5, 2020, 10:00:00 AM EST, John Smith <john@x.example> wrote:",
    { ...JOHN, date: "January 5 2020", ts: utc(2020, 1, 5), time: "10:00:00 AM EST" },
  ],
  [
    "On Sun, 5 Jan 2020 at 10:00, John Smith <john@x.example>\nwrote:",
    { ...JOHN, date: "5 Jan 2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "On Sun, Jan 05, 2020 at 10:00:00AM +0300, John Smith wrote:",
    { name: "John Smith", date: "Jan 05 2020", ts: utc(2020, 1, 5), time: "10:00:00AM +0300" },
  ],
  [
    "On Sun, 2020-01-05 at 10:00 +0300, John Smith wrote:",
    { name: "John Smith", date: "05.01.2020", ts: utc(2020, 1, 5), time: "10:00 +0300" },
  ],
  [
    "On 03/04/2021 10:00 AM, John Smith wrote:",
    { name: "John Smith", date: "04.03.2021", ts: utc(2021, 3, 4), time: "10:00 AM" },
  ],
  [
    "On 3/4/21 10:00 AM, John Smith wrote:",
    { name: "John Smith", date: "04.03.21", ts: utc(2021, 3, 4), time: "10:00 AM" },
  ],
  [
    "On 03/04/2021 10:00, John Smith wrote:",
    { name: "John Smith", date: "03.04.2021", ts: utc(2021, 4, 3), time: "10:00" },
  ],
  [
    "On 01/13/2021 10:00, Amanda Smith wrote:",
    { name: "Amanda Smith", date: "13.01.2021", ts: utc(2021, 1, 13), time: "10:00" },
  ],
  ["John Smith wrote:", { name: "John Smith" }],
  ["Anna von der Heide wrote:", { name: "Anna von der Heide" }],
  ["Əli Məmməd oğlu yazdı:", { name: "Əli Məmməd oğlu" }],
  ["ნინო ბერიძე пишет:", { name: "ნინო ბერიძე" }],
  ["john smith <john@x.example>:", { name: "john smith", email: "john@x.example" }],
  [
    "John O'Hara <john.o'hara+news@x.example>:",
    { name: "John O'Hara", email: "john.o'hara+news@x.example" },
  ],
  ['"John " <john@x.example>:', { name: "John", email: "john@x.example" }],
  ['"Smith, John" <john@x.example>:', { name: "Smith John", email: "john@x.example" }],
  ['"<john@x.example>\\":', { name: "john@x.example", email: "john@x.example" }],
  [
    "* John Smith <john@x.example> [2020-01-05 10:00]:",
    { ...JOHN, date: "05.01.2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "Sent from my iPhone\nOn 5 Jan 2020, at 10:00, John Smith <john@x.example> wrote:",
    { ...JOHN, date: "5 Jan 2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "вс, 5 янв. 2020 г. в 10:00, Иван Петров <ivan@x.example>:",
    { ...IVAN, date: "5 янв. 2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "5 января 2020 г., 10:00, Иван Петров <ivan@x.example> написал(а):",
    { ...IVAN, date: "5 января 2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "Воскресенье, 5 января 2020, 10:00 +03:00 от Иван Петров <ivan@x.example>:",
    { ...IVAN, date: "5 января 2020", ts: utc(2020, 1, 5), time: "10:00 +03:00" },
  ],
  [
    '05.01.2020, 10:00, "Иван Петров" <ivan@x.example>:',
    { ...IVAN, date: "05.01.2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "5 января 2020 г., 10:00 пользователь Иван Петров <ivan@x.example> написал:",
    { ...IVAN, date: "5 января 2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "5 января 2020, Галина Петрова пишет:",
    { name: "Галина Петрова", date: "5 января 2020", ts: utc(2020, 1, 5) },
  ],
  [
    "нд, 5 січ. 2020\u00a0р. о 10:00 Іван Петренко <ivan@x.example> пише:",
    {
      name: "Іван Петренко",
      email: "ivan@x.example",
      date: "5 січ. 2020",
      ts: false,
      time: "10:00",
    },
  ],
  [
    "05.01.2020 10:00 користувач Іван Петренко <ivan@x.example>\nпише:",
    {
      name: "Іван Петренко",
      email: "ivan@x.example",
      date: "05.01.2020",
      ts: utc(2020, 1, 5),
      time: "10:00",
    },
  ],
  [
    "05.01.2020 10:00, Янка Купала піша:",
    { name: "Янка Купала", date: "05.01.2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "05.01.2020 10:00 tarihinde Ayşe Yılmaz yazdı:",
    { name: "Ayşe Yılmaz", date: "05.01.2020", ts: utc(2020, 1, 5), time: "10:00" },
  ],
  [
    "05.01.2020 10:00 tarihinde kullanıcı Ayşe Yılmaz <ayse@x.example> yazdı:",
    {
      name: "Ayşe Yılmaz",
      email: "ayse@x.example",
      date: "05.01.2020",
      ts: utc(2020, 1, 5),
      time: "10:00",
    },
  ],
  [
    "5 İyun 2020 Əli <ali@x.example>:",
    { name: "Əli", email: "ali@x.example", date: "5 İyun 2020", ts: utc(2020, 6, 5) },
  ],
];

// The first row, traced: commas become spaces, the date piece gives "Jan 5 2020" and 5, the time
// piece "10:00 AM" and 5, and the name piece 30 for the name, 30 for the address and 5 for the
// verb. That makes 75, where a line must exceed 30.
test.each(LINES)("%s", (line, { date, ts, time, ...author }) => {
  // A ts goes in only with a date, and a row with neither date nor time leaves this object empty.
  const datetime = { ...(date && { date, ts }), ...(time && { time }) };
  // With an empty datetime the length 0 is spread, which adds no key. toEqual takes a key that is
  // undefined for a missing one, and any number will do as weight, so weights can be retuned as
  // long as the same lines pass.
  expect(parseAuthorText(line)).toEqual({
    ...author,
    ...(Object.keys(datetime).length && { datetime }),
    weight: expect.any(Number),
  });
});

// These fall at different hurdles. "John Smith" has no digits and no final colon, so no pattern is
// tried. "As Goethe wrote:" begins with a word that REG_PRONOUN refuses. In the line with "Januar"
// the date ends up inside the name, where REG_NO_NAME finds the year. "Please tell Anna Bell" is
// read with weight 60, but the small word "tell" makes it a sentence; the line about Otto has
// eight words before the verb, and five is the limit. After the starred line "for the keys:" is
// left over, which REG_AUTHOR_REST refuses.
test.each([
  "John Smith:",
  "John Smith",
  "5 January 2020, 10:00:",
  '"<john@x.example>":',
  'Yes\n"<john@x.example>":',
  "From: John Smith <john@x.example>",
  "Von: Hans Meier <hans@x.example>\nAn: Anna Bell <anna@x.example>",
  "От: Иван Петров <ivan@x.example>",
  "Am 05.01.2020 um 10:00 schrieb Hans Meier <hans@x.example>:",
  "Am 5. Januar 2020 schrieb Hans Meier <hans@x.example>:",
  "بتاريخ ١٠ نوفمبر ٢٠٢٦، كتبت Nora Lind <nora@x.example>:",
  "As I wrote:",
  "As Goethe wrote:",
  "On Monday, Ann <ann@x.example> wrote:",
  "In his last letter to his wife Otto wrote:",
  "Please tell Anna Bell <anna@x.example>:",
  "Сегодня мне директор школы пишет:",
  "Вот что она написала:",
  "Смотри, что пишет:",
  "смотри, что пишет:",
  "I don't agree with what you wrote",
  "Он всё подробно опишет:",
  "Best regards\nAnna Bell <anna@x.example>",
  "Thanks! John Smith <john@x.example>:",
  "* ask John <john@x.example> for the keys:",
  "",
])("no author line: %s", (line) => {
  expect(parseAuthorText(line)).toBeUndefined();
});
