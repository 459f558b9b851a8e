import { Localizer } from "../texts/Localizer.ts";
import { SvgIcon } from "./SvgIcon.tsx";
import "./core.css";

/** Stands where a screen failed. */
export const ErrorMessage = () => (
  <div className="SadError-wrap">
    <SvgIcon className="SadError-image" glyph={SvgIcon.GLYPHS.sad} width={90} height={90} />
    <p className="SadError-text">{Localizer.get("errors", "defaultError")}</p>
  </div>
);
