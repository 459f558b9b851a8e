import "../../mail/shared/queueMicrotask.ts";
import * as react from "react";
import * as jsxRuntime from "react/jsx-runtime";
import * as reactDom from "react-dom";
import * as reactDomClient from "react-dom/client";
import * as library from "./library.ts";

/** The page's own script finds the library here, and the one framework that both draw with. */
Object.assign(window, { sidebar: { react, reactDom, reactDomClient, jsxRuntime, library } });
