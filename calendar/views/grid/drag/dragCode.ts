export {
  draggable,
  dropTargetForElements,
} from "@atlaskit/pragmatic-drag-and-drop/element/adapter";
export { watchDrags } from "./watchDrags.ts";
