/** As text files of the host end their lines. */
export const getLineSeparator = () => (navigator.platform.startsWith("Win") ? "\r\n" : "\n");
