import { useState } from 'react';

/** A choice that begins as the address says, can be changed on the page, and follows a new address. */
export function useParamState<Param, Value>(param: Param, derive: (param: Param) => Value) {
  const [seen, setSeen] = useState(param);
  const [value, setValue] = useState(() => derive(param));
  if (Object.is(seen, param)) return [value, setValue] as const;
  const next = derive(param);
  setSeen(param);
  setValue(() => next);
  return [next, setValue] as const;
}
