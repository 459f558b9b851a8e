/*
 * Draws the small label with a file's extension, coloured by the table of the chosen look. The
 * lookup ignores case, while the text keeps the case it came in.
 */
import { classNames } from "../../../shared/classNames.ts";
import { fileTypes, fileTypesExp } from "./fileTypes.ts";

const MAX_EXT_LENGTH = 6;
const DEFAULT_EXT_COLOR = "#a5a4a3";
const DEFAULT_TEXT_COLOR = "#fff";

interface BadgeProps {
  ext?: string | undefined;
  isKovra?: boolean | undefined;
  /**
   * On a picture no inline background is set, which leaves it to the stylesheet; the text colour
   * is still set.
   */
  isOnPicture: boolean;
  updatedAttachmentsExp?: boolean | undefined;
  attachmentExtLowercase?: boolean | undefined;
}

export function Badge({ ext, isKovra, isOnPicture, ...props }: BadgeProps) {
  const { updatedAttachmentsExp, attachmentExtLowercase } = props;
  const key = ext?.toLowerCase() ?? "";
  const grounds = updatedAttachmentsExp ? fileTypesExp.EXT_BG_COLORS : fileTypes;
  const color = updatedAttachmentsExp && fileTypesExp.EXT_TEXT_COLORS.get(key);
  return (
    <div
      className={classNames(
        "ext",
        isKovra && "is-kovra",
        !ext && "no-ext",
        attachmentExtLowercase && "ext_isLowercase",
      )}
      style={{
        backgroundColor: isOnPicture ? undefined : (grounds.get(key) ?? DEFAULT_EXT_COLOR),
        color: color || DEFAULT_TEXT_COLOR,
      }}
    >
      {ext && shorten(ext)}
    </div>
  );
}

function shorten(ext: string): string {
  // Splitting by code points keeps a surrogate pair whole. Six characters stay as they are, while
  // "numbers" becomes "numbe…", again six.
  const letters = Array.from(ext);
  return letters.length > MAX_EXT_LENGTH
    ? `${letters.slice(0, MAX_EXT_LENGTH - 1).join("")}…`
    : ext;
}
