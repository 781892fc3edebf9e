import type { UnknownAction } from 'redux';

/** An action that sets one field: the field, the type string and, where the creator may be called without a value, that value. */
type Row<State> = {
  [Field in keyof State]: readonly [field: Field, type: string, omitted?: State[Field]];
}[keyof State];

// An alias, not an interface: only aliases pass for the records that `dispatch` takes.
export type FieldAction<Type extends string, Payload> = { type: Type; payload: Payload };

type Creator<State, Entry> = Entry extends readonly [
  infer Field extends keyof State,
  infer Type extends string,
  unknown,
]
  ? (value?: State[Field]) => FieldAction<Type, State[Field]>
  : Entry extends readonly [infer Field extends keyof State, infer Type extends string]
    ? (value: State[Field]) => FieldAction<Type, State[Field]>
    : never;

export interface TableSlice<State, Table> {
  reducer: (state: State | undefined, action: UnknownAction) => State;
  actions: { [Name in keyof Table]: Creator<State, Table[Name]> };
  types: { [Name in keyof Table]: Table[Name] extends readonly [unknown, infer Type, ...unknown[]] ? Type : never };
}

/**
 * A slice whose actions set a field each:
 *
 *     const inbox = tableSlice(first, { setUnread: ['unread', 'INBOX/SET_UNREAD', 0] });
 *     dispatch(inbox.actions.setUnread(3));
 *
 * `others` sees the actions that the table does not know; it returns the state as it is for those it does not know either.
 */
export function tableSlice<State extends object, const Table extends Record<string, Row<State>>>(
  first: State,
  table: Table,
  others: (state: State, action: UnknownAction) => State = (state) => state,
): TableSlice<State, Table> {
  const rows = Object.entries<Row<State>>(table);
  const fields = new Map(rows.map(([, [field, type]]) => [type, field]));
  const creators = rows.map(([name, [, type, omitted]]) => [
    name,
    (value: unknown = omitted) => ({ type, payload: value }),
  ]);
  return {
    reducer: (state = first, action) => {
      const field = fields.get(action.type);
      return field === undefined ? others(state, action) : { ...state, [field]: action.payload };
    },
    actions: Object.fromEntries(creators),
    types: Object.fromEntries(rows.map(([name, [, type]]) => [name, type])) as TableSlice<State, Table>['types'],
  };
}
