/*
 * Draws the avatar held for an address, or the theme's empty one: a picture as the background, or
 * a monogram on a colour given without its hash sign.
 */
import { cssUrl } from "../kit/Icon/cssUrl.ts";
import { getAvatar } from "./store/selectors.ts";
import { useSelected } from "./store/useSelected.ts";

export function SearchSuggestAvatar({ email }: { email: string | undefined }) {
  const { type, image, monogram, color } = useSelected((state) => getAvatar(state, { email }));
  if (type === "image") {
    const style = { backgroundImage: image && cssUrl(image) };
    return <div className="searchSuggest-avatar" style={style} />;
  }
  return (
    <div className="searchSuggest-avatar" style={{ backgroundColor: `#${color}` }}>
      {monogram}
    </div>
  );
}
