import { useState } from 'react';

/** State that the component changes at once, and that starts anew whenever the caller's value changes. */
export function useFollowing<Value>(given: Value): [Value, (value: Value) => void] {
  const [state, setState] = useState({ given, value: given });
  const isNew = !Object.is(state.given, given);
  if (isNew) setState({ given, value: given });
  return [isNew ? given : state.value, (value) => setState({ given, value })];
}
