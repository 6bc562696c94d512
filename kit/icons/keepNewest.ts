/** Makes a value once for each text and keeps the `limit` made last. A hit does not move its entry. */
export function keepNewest<Value>(limit: number, make: (text: string) => Value) {
  const kept = new Map<string, Value>();
  return (text: string): Value => {
    const known = kept.get(text);
    if (known !== undefined) return known;
    const made = make(text);
    if (kept.size >= limit) kept.delete(kept.keys().next().value ?? '');
    kept.set(text, made);
    return made;
  };
}
