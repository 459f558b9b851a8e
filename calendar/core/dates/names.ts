const list = (names: string) => names.split(" ");
const shorten = (name: string) => name.slice(0, 3);

const months = list(
  "January February March April May June July August September October November December",
);
const weekdays = list("Sunday Monday Tuesday Wednesday Thursday Friday Saturday");

const english = {
  months,
  /** Beside a day some languages write them in another case. */
  monthsOfDays: months,
  shortMonthsOfDays: months.map(shorten),
  /** Sunday is the first. */
  weekdays,
  shortWeekdays: weekdays.map(shorten),
};

/** By language. Browsers know them, too, but the first answer would hold up the page's first drawing. */
const names: Readonly<Partial<Record<string, typeof english>>> = {
  ru: {
    months: list("январь февраль март апрель май июнь июль август сентябрь октябрь ноябрь декабрь"),
    monthsOfDays: list(
      "января февраля марта апреля мая июня июля августа сентября октября ноября декабря",
    ),
    shortMonthsOfDays: list("янв. февр. мар. апр. мая июн. июл. авг. сент. окт. нояб. дек."),
    weekdays: list("воскресенье понедельник вторник среда четверг пятница суббота"),
    shortWeekdays: list("вс пн вт ср чт пт сб"),
  },
};

export const getNames = (language: string) => names[language] ?? english;
