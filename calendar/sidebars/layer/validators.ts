/*
 * Checks single form fields, each check giving an error text or undefined when the value will do.
 */
import { Localizer, type TextKey } from "../../core/texts/Localizer.ts";

/** Whatever a field holds: nothing at first, a text, a number, a list of files. */
type Validator = (value: unknown) => string | undefined;

const toText = (value: unknown): string => String(value ?? "").trim();

/**
 * The text is looked up at each check, not on loading, when texts may not be there yet.
 */
const unless =
  (isAcceptable: (value: unknown) => boolean, error: TextKey<"errors">): Validator =>
  (value) =>
    isAcceptable(value) ? undefined : Localizer.find("errors", error);

export const validateLayerFile = unless(
  (files) => Number(Object(files).length) > 0,
  "emptyLayerFile",
);
export const validateLayerFeedUrl = unless((url) => toText(url) !== "", "emptyLayerFeedUrl");
export const validateLayerName = unless((name) => toText(name) !== "", "emptyLayerName");
/**
 * "30" and " 30 " pass; "", "-5" and "1.5" do not.
 */
export const validateEventDuration = unless(
  (minutes) => /^\d+$/.test(toText(minutes)),
  "invalidEventDuration",
);
