import { isDeepStrictEqual } from 'node:util';

/**
 * A list as it is sent, on what colleagues have saved since its page read it (`seen`): of each entry only what was
 * changed there counts, what they have added stays, and what they have taken away is gone.
 */
export function overOthers<Entry extends object>(
  now: readonly Entry[],
  { sent, seen }: { sent: Entry[]; seen: readonly Entry[] | undefined },
  idOf: (entry: Entry) => string | undefined,
): Entry[] {
  if (!Array.isArray(seen)) return sent;
  const sameIn = (list: readonly Entry[], entry: Entry) =>
    list.find((other) => idOf(entry) !== undefined && idOf(other) === idOf(entry));
  const mine = sent.flatMap((entry) => {
    const [before, stands] = [sameIn(seen, entry), sameIn(now, entry)];
    if (!before) return [entry];
    const isChanged = (name: string) =>
      !isDeepStrictEqual(Reflect.get(entry, name), Reflect.get(before, name));
    const changed = Object.keys({ ...before, ...entry }).filter(isChanged);
    const changes = Object.fromEntries(changed.map((name) => [name, Reflect.get(entry, name)]));
    return stands ? [{ ...stands, ...changes }] : [];
  });
  return [...mine, ...now.filter((entry) => !sameIn([...seen, ...sent], entry))];
}
