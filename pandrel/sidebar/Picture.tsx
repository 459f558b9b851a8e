import type { SyntheticEvent } from "react";
import "./Picture.css";

/** Browsers put a sign for a broken picture there. */
const hide = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
  currentTarget.style.opacity = "0";
};

/** Its place stays plain while there is no picture. */
export function Picture({ address }: { address: string }) {
  return (
    <span className="SidebarPicture">{address && <img src={address} alt="" onError={hide} />}</span>
  );
}
