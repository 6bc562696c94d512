import { type Dispatch, type SetStateAction, useState } from 'react';

type FieldSetter<Values> = <Field extends keyof Values>(field: Field) => (value: Values[Field]) => void;

function fieldSetter<Values>(setValues: Dispatch<SetStateAction<Values>>): FieldSetter<Values> {
  const made: { [Field in keyof Values]?: (value: Values[Field]) => void } = {};
  return (field) => (made[field] ??= (value) => setValues((now) => ({ ...now, [field]: value })));
}

/** `set('title')` is the same function each time: a letter in one field leaves the rows of the others as they are. */
export function useFieldSetter<Values>(setValues: Dispatch<SetStateAction<Values>>) {
  const [set] = useState(() => fieldSetter(setValues));
  return set;
}
