import { isPlain, sameValue } from './sameValue';

interface Edit<Values> {
  /** What the form was filled with. */
  opened: Values;
  /** What it holds now. */
  typed: Values;
}

interface Change<Values> {
  /** What the form was filled with, or the record as it stands. */
  opened: { [Key in keyof Values]?: unknown };
  typed: Values;
}

/** The fields that are other ones by now. */
export const changedFields = <Values extends object>({ opened, typed }: Change<Values>) =>
  Object.fromEntries(
    Object.entries(typed).filter(([key, value]) => !sameValue(opened[key as keyof Values], value)),
  ) as Partial<Values>;

/**
 * What is known of a record while a change to it is on its way. That may arrive although its save fails, so the next
 * save names the same fields again, and leaves the others alone.
 */
export const withoutSent = <Values extends object>(saved: Values, change: object) =>
  Object.fromEntries(Object.entries(saved).filter(([key]) => !(key in change))) as Partial<Values>;

/**
 * What a form saves: the record as it stands now, and on top of it only what was changed here. A colleague may have
 * changed another field while the form was open. Lists are put together entry by entry, where each has an `id` or is
 * a plain text: what one of the two has added stays, and what one has taken away is gone.
 */
export const onTopOf = <Values extends object>(now: Values, { opened, typed }: Edit<Values>): Values => ({
  ...now,
  ...Object.fromEntries(
    Object.keys(changedFields({ opened, typed })).map((name) => {
      const key = name as keyof Values;
      return [key, valueOnTopOf(now[key], { opened: opened[key], typed: typed[key] })];
    }),
  ),
});

function valueOnTopOf(now: unknown, { opened, typed }: Edit<unknown>): unknown {
  if (isRecord(now) && isRecord(opened) && isRecord(typed)) return onTopOf(now, { opened, typed });
  return isList(now) && isList(opened) && Array.isArray(typed)
    ? listOnTopOf(now, { opened, typed: typed as unknown[] })
    : typed;
}

function listOnTopOf(now: unknown[], { opened, typed }: Edit<unknown[]>) {
  const sameIn = (list: unknown[], entry: unknown) =>
    list.find((other) => idOf(entry) !== undefined && idOf(other) === idOf(entry));
  const mine = typed.flatMap((entry) => {
    const before = sameIn(opened, entry);
    const stands = sameIn(now, entry);
    if (before === undefined) return [entry];
    return stands === undefined ? [] : [valueOnTopOf(stands, { opened: before, typed: entry })];
  });
  const isKnown = (entry: unknown) => [opened, typed].some((list) => sameIn(list, entry) !== undefined);
  return [...mine, ...now.filter((entry) => !isKnown(entry))];
}

const isRecord = (value: unknown): value is { id?: unknown } =>
  typeof value === 'object' && value !== null && isPlain(value) && !Array.isArray(value);

/** What makes an entry of a list the same one: its `id`, or itself when it is a plain text or number. */
const idOf = (entry: unknown) => (isRecord(entry) ? entry.id : entry);

const isList = (value: unknown): value is unknown[] =>
  Array.isArray(value) && value.every((entry) => idOf(entry) !== undefined);
