/**
 * An action's type is its creator's name in capitals behind the domain: `todoActions.loadTodos`
 * makes "Todo/LOAD_TODOS". The text stands nowhere else; look for the creator.
 */
type ActionType<Domain extends string, Name extends string> = `${Domain}/${Capitals<Name>}`;

type Capitals<
  Name extends string,
  Done extends string = "",
> = Name extends `${infer C}${infer Rest}`
  ? Capitals<Rest, `${Done}${C extends Lowercase<C> ? Uppercase<C> : `_${C}`}`>
  : Done;

/** A creator's parameters, and what its actions carry beside their type. */
type MakeFields = (...args: never[]) => object;

type Creator<Type extends string, Args extends unknown[], Fields> = ((
  ...args: Args
) => { type: Type } & Fields) & { readonly type: Type };

export interface FormMeta {
  form: string;
}

/** First called with the form, then with what the action needs. */
type FormCreator<Type extends string, Args extends unknown[], Fields> = ((
  meta: FormMeta,
) => (...args: Args) => { type: Type; meta: FormMeta } & Fields) & { readonly type: Type };

type Creators<Domain extends string, Table> = {
  [Name in keyof Table & string]: Table[Name] extends (...args: infer Args) => infer Fields
    ? Creator<ActionType<Domain, Name>, Args, Fields>
    : never;
};

type FormCreators<Domain extends string, Table> = {
  [Name in keyof Table & string]: Table[Name] extends (...args: infer Args) => infer Fields
    ? FormCreator<ActionType<Domain, Name>, Args, Fields>
    : never;
};

/** The union of all that a table's creators make. */
export type ActionOf<Table> = Made<Table[keyof Table]>;
type Made<Create> = Create extends (...args: never[]) => infer Result
  ? Result extends { type: string }
    ? Result
    : Made<Result>
  : never;

/** One creator, for a type that doesn't follow from its name. */
export function action<const Type extends string, Args extends unknown[], Fields extends object>(
  type: Type,
  makeFields: (...args: Args) => Fields,
): Creator<Type, Args, Fields> {
  return Object.assign((...args: Args) => ({ type, ...makeFields(...args) }), { type });
}

/** The same for actions that are meant for one form. Each form keeps the creator made for it. */
export function formAction<
  const Type extends string,
  Args extends unknown[],
  Fields extends object,
>(type: Type, makeFields: (...args: Args) => Fields): FormCreator<Type, Args, Fields> {
  const bound = new Map<string, ReturnType<FormCreator<Type, Args, Fields>>>();
  const bind = (meta: FormMeta) => {
    const create =
      bound.get(meta.form) ?? ((...args: Args) => ({ type, meta, ...makeFields(...args) }));
    bound.set(meta.form, create);
    return create;
  };
  return Object.assign(bind, { type });
}

/** A domain's creators: each row gives the name, the parameters and the fields of one. */
export function actions<const Domain extends string, Table extends Record<string, MakeFields>>(
  domain: Domain,
  table: Table,
): Creators<Domain, Table>;
export function actions(domain: string, table: Record<string, MakeFields>) {
  return mapRows(domain, table, action);
}

/** The same for creators that are first called with `{form}`. */
export function formActions<const Domain extends string, Table extends Record<string, MakeFields>>(
  domain: Domain,
  table: Table,
): FormCreators<Domain, Table>;
export function formActions(domain: string, table: Record<string, MakeFields>) {
  return mapRows(domain, table, formAction);
}

function mapRows<T>(
  domain: string,
  table: Record<string, MakeFields>,
  make: (type: string, makeFields: MakeFields) => T,
): Record<string, T> {
  return Object.fromEntries(
    Object.entries(table).map(([name, makeFields]) => [
      name,
      make(`${domain}/${name.replace(/[A-Z]/g, "_$&").toUpperCase()}`, makeFields),
    ]),
  );
}

/** A row whose one argument travels under `payload`. */
export const payload =
  <Payload>() =>
  (payload: Payload) => ({ payload });

/** A row without arguments, whose payload is empty. */
export const emptyPayload = () => ({ payload: {} });

/** A row that carries nothing. */
export const none = () => ({});

/** The answer goes to whoever asked, not into the store: one of the two is called, once. */
export interface Resolvers<Answer = void> {
  resolve: (answer: Answer) => void;
  reject?: ((error?: unknown) => void) | undefined;
}

/** A row that asks the server for something. `useRequest` makes a promise of it. */
export const question =
  <Payload, Answer>() =>
  (
    payload: Payload,
    resolve: Resolvers<Answer>["resolve"],
    reject?: Resolvers<Answer>["reject"],
  ) => ({ payload, resolve, reject });

/**
 * What follows the action: one variant with a network, the other without. Each is made for its
 * action alone, since the store marks what passes through it.
 */
export const offline = <Network, Rollback = undefined>(network: Network, rollback?: Rollback) => ({
  meta: { offline: { network, rollback } },
});
