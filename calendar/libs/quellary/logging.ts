type Write = (message: string, ...values: unknown[]) => void;

export interface Logger {
  child(options: { name: string }): Logger;
  debug: Write;
  info: Write;
  warn: Write;
  error: Write;
}

const ignore: Write = () => {};

/** Problems go to the browser's console, under the names of the parts that met them. */
export const createLogger = (name = ""): Logger => ({
  child: ({ name: part }) => createLogger(name ? `${name}.${part}` : part),
  debug: ignore,
  info: ignore,
  warn: (message, ...values) => console.warn(`${name}: ${message}`, ...values),
  error: (message, ...values) => console.error(`${name}: ${message}`, ...values),
});
