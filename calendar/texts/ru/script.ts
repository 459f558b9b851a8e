/*
 * Runs for its effect: publishes the Russian texts under "ru" with the three-form plural.
 */
import { publishDictionary } from "../createDictionary.ts";
import ru from "./index.ts";
import { plural } from "./plural.ts";

publishDictionary("ru", ru, plural);
