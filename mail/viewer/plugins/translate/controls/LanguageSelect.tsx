/*
 * Shows a searchable list of languages in a popup or drawer and reports the chosen one. The owner
 * decides whether it is visible; the search text and the menu's least height are kept here. Typing
 * swaps the grouped list for a flat one of matches, and a choice calls onSelect and empties the
 * search.
 */
import { type RefObject, useContext, useEffect, useRef, useState } from "react";
import { compose } from "../../../../kit/core/modifiers.tsx";
import { Menu as KitMenu, withSizeM, withViewDefault } from "../../../../kit/Menu/index.ts";
import type { MenuNode } from "../../../../kit/types.ts";
import { classNames } from "../../../../shared/classNames.ts";
import { ExternalsContext, SettingsContext } from "../../../contexts.tsx";
import type { LangItem } from "../types.ts";
import { fuzzySearch } from "./fuzzySearch.ts";
import styles from "./LanguageSelect.module.css";
import { PopupContainer } from "./PopupContainer.tsx";
import { SearchTextinput } from "./SearchTextinput.tsx";

interface LanguageSelectProps {
  isVisible: boolean;
  anchor: RefObject<HTMLElement | null>;
  className: string | undefined;
  recentLangs: readonly LangItem[];
  allLangs: readonly LangItem[];
  /**
   * A choice doesn't call this: the owner has to hide the list in onSelect as well.
   */
  onClose(): void;
  onSelect(lang: string): void;
}

const Menu = compose(withViewDefault, withSizeM)(KitMenu);

/** All languages, the recent ones first; a few letters of a name find it. */
export function LanguageSelect(props: LanguageSelectProps) {
  const { isVisible, anchor, className, recentLangs, allLangs, onClose, onSelect } = props;
  const { jsI18n } = useContext(ExternalsContext);
  const { isTouch } = useContext(SettingsContext);
  const [search, setSearch] = useState("");
  /** Kept while the list gets shorter, or the field would move away from the reader's typing. */
  const [menuHeight, setMenuHeight] = useState<number>();
  const menuRef = useRef<HTMLDivElement>(null);

  // Scrolls back to the top on hiding, so that the next opening starts with the first languages.
  // The ref is null while no menu is mounted.
  useEffect(() => {
    if (!isVisible && menuRef.current) {
      menuRef.current.scrollTop = 0;
    }
  }, [isVisible]);

  const recent = { title: jsI18n("barTranslateMessageRecent"), items: recentLangs };
  // Both sides are put in lower case because fuzzySearch compares characters exactly: "EGL" finds
  // "English". A search leaves the recent group out, so a recent language isn't found twice.
  // Without a search, an empty recent list gives no group, or its title would stand over nothing.
  const items: MenuNode[] = search
    ? allLangs.filter(({ content }) => fuzzySearch(content.toLowerCase(), search.toLowerCase()))
    : [...(recentLangs.length > 0 ? [recent] : []), { items: allLangs }];

  const touchClass = isTouch && styles.touch;
  return (
    <PopupContainer
      visible={isVisible}
      className={classNames(styles.popup, "qa-MessageViewer-LanguagePopup", touchClass, className)}
      anchor={anchor}
      onClose={onClose}
    >
      <SearchTextinput
        placeholder={jsI18n("barTranslateMessageSearchLang")}
        value={search}
        onChange={({ target }) => {
          setSearch(target.value);
          // Read before React renders the new matches: the first letter stores the height of the
          // full list, and minHeight then holds the menu at it.
          setMenuHeight(menuRef.current?.offsetHeight);
        }}
        size={isTouch ? "l" : "s"}
      />
      <Menu
        view="default"
        size="m"
        role="menu"
        innerRef={menuRef}
        style={{ minHeight: menuHeight }}
        className={classNames(styles.menu, "qa-MessageViewer-LanguagePopup-Menu", touchClass)}
        items={items}
        onChange={({ target }) => {
          onSelect(String(target.value));
          setSearch("");
        }}
      />
    </PopupContainer>
  );
}
