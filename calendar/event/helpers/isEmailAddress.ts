const NAME = String.raw`[^\s@.<>()[\]\\,;:"]+`;
const DOMAIN = String.raw`[^\s@.<>()[\]\\,;:"!#$%&'*+/=?^_{|}~]+`;
const ADDRESS = new RegExp(`^${NAME}(\\.${NAME})*@${DOMAIN}(\\.${DOMAIN})+$`);

/** Whether the text is one address, in any alphabet. */
export const isEmailAddress = (text: string): boolean => ADDRESS.test(text);
