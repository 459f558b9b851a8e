import { join } from "node:path";
import type { Rolldown } from "vite";
import { type BuiltFile, getNeededScripts } from "./getNeededScripts.ts";
import { root } from "./root.ts";

const PROGRAM = "calendar/entries/index/entry.tsx";
const FRAME = "calendar/shell/App.tsx";
const WEEK = "calendar/views/grid/week/WeekGrid.tsx";
const MONTH = "calendar/views/grid/month/MonthGrid.tsx";
const TODO_PAGE = [
  "calendar/entries/todo/entry.ts",
  "calendar/sidebars/todo/Todo.tsx",
  "calendar/sidebars/todo/touch/TouchTodo.tsx",
];
const GRIDS = [
  WEEK,
  MONTH,
  "calendar/entries/embed/entry.ts",
  "calendar/touch/TouchApp.tsx",
  "calendar/touch/grid/TouchGrid.tsx",
];

/**
 * Sorts what the desktop's week and month both need into a few files. `files` are those of a build
 * without groups. Whatever a module imports lies in its own file or in one before it: otherwise two
 * files would need each other, and the page wouldn't start.
 */
export function groupFirstModules(files: BuiltFile[]): Rolldown.CodeSplittingGroup[] {
  const neededBy = (...sources: string[]) => {
    const scripts = sources.flatMap((source) => getNeededScripts(files, source));
    const modules = new Set(scripts.flatMap(({ moduleIds }) => moduleIds));
    return (id: string) => modules.has(id);
  };
  const isOfWeek = neededBy(PROGRAM, FRAME, WEEK);
  const isOfMonth = neededBy(PROGRAM, FRAME, MONTH);
  const isOfProgram = neededBy(PROGRAM);
  const isOfTodoPage = neededBy(...TODO_PAGE);
  const isOfGrid = neededBy(...GRIDS);

  // The program's own come by themselves: the others read the page's settings while they load.
  const parts: [name: string, isPart: (id: string) => boolean][] = [
    ["base", (id) => isOfProgram(id) && isOfTodoPage(id)],
    ["program", isOfProgram],
    ["controls", isOfTodoPage],
    ["grids", isOfGrid],
    ["App", () => true],
  ];
  // In a shared file it would start on every page.
  const start = join(root, PROGRAM);
  return parts.map(([name, isPart], index) => ({
    name,
    test: (id) => id !== start && isOfWeek(id) && isOfMonth(id) && isPart(id),
    priority: parts.length - index,
    // Only style sheets with files of their own are missing in the sets. The bundler would add them,
    // and whoever shows a date picker would load the desktop's frame for its styles.
    includeDependenciesRecursively: false,
  }));
}
