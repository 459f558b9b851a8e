import { type ReactNode, useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { cssUrl } from "../../../mail/kit/Icon/cssUrl.ts";
import { avatarsActions } from "../../core/avatars/actions.ts";
import { getAvatar } from "../../core/avatars/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import styles from "./Avatar.module.css";
import { getMonogram } from "./getMonogram.ts";

export interface AvatarProps {
  /** In pixels. */
  size: number;
  /** Of the picture; asked for by the person when it is missing. */
  url?: string | undefined;
  email?: string | undefined;
  login?: string | undefined;
  uid?: string | undefined;
  /** Gives letters to stand where no picture is. */
  monogram?: string | undefined;
  children?: ReactNode;
}

/** A person's picture in a circle. */
export function Avatar({
  size,
  email = "",
  login,
  uid,
  monogram,
  children,
  ...props
}: AvatarProps) {
  const dispatch = useDispatch();
  const known = useSelector((state: CalendarState) => getAvatar(state, { email }));
  const url = props.url ?? known;
  const isSatisfied = useRef(url !== undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for once a person, whatever comes of it
  useEffect(() => {
    if (!isSatisfied.current) {
      dispatch(avatarsActions.getAvatarUrl({ email, uid, login }));
    }
    // What is known of somebody may change with his login.
    isSatisfied.current = false;
  }, [email, login]);

  return (
    <span className={styles.wrap} style={{ width: size, height: size }}>
      {monogram && (
        <span
          className={styles.monogram}
          style={{ fontSize: size * 0.42, lineHeight: `${size}px` }}
        >
          {getMonogram(monogram)}
        </span>
      )}
      {url && (
        <span
          className={styles.bg}
          style={{ backgroundImage: cssUrl(url.replace(/^https?:/, "")) }}
        />
      )}
      {children}
    </span>
  );
}
