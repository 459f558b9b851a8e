/** The form of a word beside a number in languages such as Russian: 1 and 21; 2 to 4; 5 to 20. */
export function chooseOfThree<Form>(number: number, one: Form, some: Form, many: Form): Form {
  const lastDigit = number % 10;
  const lastTwoDigits = number % 100;
  if (lastDigit === 1 && lastTwoDigits !== 11) {
    return one;
  }
  const isSome = lastDigit > 1 && lastDigit < 5 && (lastTwoDigits < 10 || lastTwoDigits > 20);
  return isSome ? some : many;
}
