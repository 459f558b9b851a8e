import { type ComponentType, createContext } from "react";
import { Link, type LinkProps } from "./Link.tsx";

/** Lets a page put its own components in place of the sidebar's. */
export const ComponentsContext = createContext<{ Link: ComponentType<LinkProps> }>({ Link });
