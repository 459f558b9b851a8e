import type { Action, Reducer } from "redux";

/** One handler a type of action, which types what it is given. */
type Handlers<State, Actions extends Action<string>, Result> = {
  [Type in Actions["type"]]?: (state: State, action: Extract<Actions, { type: Type }>) => Result;
};

/** A slice whose handlers give its next state. */
export function createReducer<State, Actions extends Action<string>>(
  initial: State,
  handlers: Handlers<State, Actions, State>,
): Reducer<State, Action<string>> {
  return (state = initial, action) => {
    const handle = findHandler<State, State>(handlers, action);
    return handle ? handle(state, action) : state;
  };
}

/** The same for a plain record: a handler gives the fields that change, or nothing. */
export function createMergeReducer<State extends object, Actions extends Action<string>>(
  initial: State,
  handlers: Handlers<State, Actions, Partial<State> | undefined>,
): Reducer<State, Action<string>> {
  return (state = initial, action) => {
    const changes = findHandler<State, Partial<State> | undefined>(handlers, action)?.(
      state,
      action,
    );
    return changes ? { ...state, ...changes } : state;
  };
}

/** The table's own entry: a type may be any text, also the name of something all objects have. */
function findHandler<State, Result>(
  handlers: object,
  action: Action<string>,
): ((state: State, action: Action<string>) => Result) | undefined {
  return Object.getOwnPropertyDescriptor(handlers, action.type)?.value;
}
