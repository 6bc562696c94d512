import { isDeepStrictEqual } from 'node:util';

interface Known<Entry> {
  idOf: (entry: Entry) => string | undefined;
  /** A new entry has no id. Networks repeat a call by themselves: what that brings again is known by its name. */
  nameOf?: (entry: Entry) => string;
}

/**
 * A list as it is sent, on what colleagues have saved since its page read it (`seen`): of each entry only what was
 * changed there counts, what they have added stays, and what they have taken away is gone.
 */
export function overOthers<Entry extends object>(
  now: readonly Entry[],
  { sent, seen }: { sent: Entry[]; seen: readonly Entry[] | undefined },
  { idOf, nameOf }: Known<Entry>,
): Entry[] {
  if (!Array.isArray(seen)) return sent;
  const sameIn = (list: readonly Entry[], entry: Entry) =>
    list.find((other) => idOf(entry) !== undefined && idOf(other) === idOf(entry));
  const added = now.filter((entry) => !sameIn([...seen, ...sent], entry));
  const cameBefore = (entry: Entry) =>
    nameOf && !idOf(entry) ? added.find((other) => nameOf(other) === nameOf(entry)) : undefined;
  const mine = sent.flatMap((entry) => {
    const [before, stands] = [sameIn(seen, entry), sameIn(now, entry)];
    if (!before) return [{ ...cameBefore(entry), ...entry }];
    const isChanged = (name: string) =>
      !isDeepStrictEqual(Reflect.get(entry, name), Reflect.get(before, name));
    const changed = Object.keys({ ...before, ...entry }).filter(isChanged);
    const changes = Object.fromEntries(changed.map((name) => [name, Reflect.get(entry, name)]));
    return stands ? [{ ...stands, ...changes }] : [];
  });
  return [...mine, ...added.filter((entry) => !sameIn(mine, entry))];
}
