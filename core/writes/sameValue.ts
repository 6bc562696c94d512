/** Also what another window or worker has made: its `Object` is not ours. */
export function isPlain(value: object) {
  const prototype: unknown = Object.getPrototypeOf(value);
  return Array.isArray(value) || prototype === null || Object.getPrototypeOf(prototype) === null;
}

/** Whether two values say the same. Functions, files and the like are the same only if they are one. */
export function sameValue(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  if (!isPlain(one) || !isPlain(other) || Array.isArray(one) !== Array.isArray(other)) return false;
  const [mine, theirs] = [one, other] as Record<string, unknown>[];
  return [...new Set([...Object.keys(mine!), ...Object.keys(theirs!)])].every((key) =>
    sameValue(mine![key], theirs![key]),
  );
}
