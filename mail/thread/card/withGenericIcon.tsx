import type { ComponentType, SVGProps } from "react";
import { classNames } from "../../shared/classNames.ts";
import styles from "./GenericIcon.module.css";

type Picture = SVGProps<SVGSVGElement>;
type Rotation = 0 | 90 | 180 | 270;

interface GenericIconProps extends Picture {
  /** Width and height in pixels; the picture's own when not given. */
  size?: number;
}

/** Gives a picture a size, and turns it when asked to. */
export function withGenericIcon(
  IconComponent: ComponentType<Picture>,
  { rotation = 0 }: { rotation?: Rotation } = {},
) {
  const turned = rotation ? styles[`rotation${rotation}`] : undefined;
  return function GenericIcon({ size, className, ...picture }: GenericIconProps) {
    const sides = size === undefined ? {} : { width: size, height: size };
    return <IconComponent {...picture} {...sides} className={classNames(className, turned)} />;
  };
}
