import { sameValue } from './sameValue';

interface Edit<Values> {
  /** What the form was filled with. */
  opened: Values;
  /** What it holds now. */
  typed: Values;
}

interface Row {
  id?: string;
}

const isRow = (value: unknown): value is Row => typeof value === 'object' && value !== null && 'id' in value;
const areRows = (value: unknown): value is Row[] =>
  Array.isArray(value) && value.length > 0 && value.every(isRow);

/** The fields that were changed since the form was filled. */
export const changedFields = <Values extends object>({ opened, typed }: Edit<Values>) =>
  Object.fromEntries(
    Object.entries(typed).filter(([key, value]) => !sameValue(opened[key as keyof Values], value)),
  ) as Partial<Values>;

/**
 * What a form saves: the record as it stands now, and on top of it only what was changed here. A colleague may have
 * changed another field while the form was open. Lists whose entries have an `id` are put together entry by entry:
 * what one of the two has added stays, and so does what one has taken away.
 */
export function onTopOf<Values extends object>(now: Values, edit: Edit<Values>): Values {
  const changes = Object.entries(changedFields(edit)).map(([name, typed]) => {
    const key = name as keyof Values;
    const [stands, opened]: unknown[] = [now[key], edit.opened[key]];
    const isList = areRows(stands) && areRows(opened) && Array.isArray(typed);
    return [key, isList ? rowsOnTopOf(stands, { opened, typed }) : typed];
  });
  return { ...now, ...Object.fromEntries(changes) };
}

function rowsOnTopOf(now: Row[], { opened, typed }: Edit<Row[]>) {
  const rowOf = (rows: Row[], { id }: Row) =>
    id === undefined ? undefined : rows.find((row) => row.id === id);
  const mine = typed.flatMap((row) => {
    const before = rowOf(opened, row);
    const stands = rowOf(now, row);
    if (before && stands) return [onTopOf(stands, { opened: before, typed: row })];
    return before ? [] : [row];
  });
  return [...mine, ...now.filter((row) => !rowOf(opened, row) && !rowOf(typed, row))];
}
