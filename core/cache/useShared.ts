import { useState } from 'react';

import { shareRows } from './shareRows';

function createKeeper() {
  let last: unknown;
  return (value: unknown) => (last = shareRows(last, value));
}

/** A record or a list that is put together while drawing: the same objects as before, until something in them changes. */
export function useShared<Value>(value: Value) {
  const [keep] = useState(createKeeper);
  return keep(value) as Value;
}
