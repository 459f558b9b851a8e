/** True in builds made for tests: ids then come out the same every time. */
export const IS_TESTING = import.meta.env.MODE === "test";
