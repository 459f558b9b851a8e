/** One language and form a row, January first. */
const MONTH_NAMES = [
  "янв фев мар апр ма июн июл авг сен окт ноя дек",
  "янв февр мар апр ма июн июл авг сент окт нояб дек",
  "января февраля марта апреля мая июня июля августа сентября октября ноября декабря",
  "январь февраль март апрель май июнь июль август сентябрь октябрь ноябрь декабрь",
  "jan feb mar apr may jun jul aug sep oct nov dec",
  "january february march april may june july august september october november december",
  "Yanvar Fevral Mart Aprel May İyun İyul Avqust Sentyabr Oktyabr Noyabr Dekabr",
  "Студзень Люты Сакавік Красавік Травень Чэрвень Ліпень Жнівень Верасень Кастрычнік Лістапад Снежань",
  "січень лютий березень квітень травень червень липень серпень вересень жовтень листопад грудень",
  "гыйнвар февраль март апрель май июнь июль август сентябрь октябрь ноябрь декабрь",
  "Ocak Şubat Mart Nisan Mayıs Haziran Temmuz Ağustos Eylül Ekim Kasım Aralık",
  "ianuarie februarie martie aprilie mai iunie iulie august septembrie octombrie noiembrie decembrie",
  "қаңтар ақпан наурыз сәуір мамыр маусым шілде тамыз қыркүйек қазан қараша желтоқсан",
  "იანვარი თებერვალი მარტი აპრილი მაისი ივნისი ივლისი აგვისტო სექტემბერი ოქტომბერი ნოემბერი დეკემბერი",
  "հունվար փետրվար մարտ ապրիլ մայիս հունիս հուլիս օգոստոս սեպտեմբեր հոկտեմբեր նոյեմբեր դեկտեմբեր",
];

/** 0 for January, -1 for a word that is no month. */
export function getMonthByName(name: string): number {
  // One final dot goes, so that "янв." finds "янв".
  const word = name.replace(/\.$/, "").toLowerCase();
  for (const names of MONTH_NAMES) {
    // The position in the row is the month, so a row needs twelve words with one space between
    // them. Row and word are lowered alike, which lets "İyun" match although its first letter
    // becomes two characters.
    const month = names.toLowerCase().split(" ").indexOf(word);
    if (month >= 0) {
      // A word found in several rows, such as "март", has the same position in each, so the first
      // hit will do.
      return month;
    }
  }
  // wordDate turns this into a ts of false.
  return -1;
}
