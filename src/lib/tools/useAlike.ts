import { useState } from 'react';
import { keepAlike } from './objects';

/** For what is put together at each drawing: it stays the same object, with the same parts, until its content changes. */
export function useAlike<Value>(value: Value): Value {
  const [known, keep] = useState(value);
  const next = keepAlike(known, value);
  if (next !== known) keep(next);
  return next;
}
