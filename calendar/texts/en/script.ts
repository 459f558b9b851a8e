/*
 * Runs for its effect: publishes the English texts under "en" with the two-form plural.
 */
import { publishDictionary } from "../createDictionary.ts";
import en from "./index.ts";
import { plural } from "./plural.ts";

publishDictionary("en", en, plural);
