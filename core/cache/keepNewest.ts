/** How much text the saved answers may fill together. */
export const MAX_PERSIST_CHARS = 1_000_000;

interface Dated {
  state: { dataUpdatedAt?: number };
}

/** Which items to keep when their texts do not all fit: the newest ones, in the order they came in. */
export function keepNewest(items: readonly Dated[], texts: readonly string[], max = MAX_PERSIST_CHARS) {
  const sizes = texts.map((text) => text.length + 1);
  const all = [...items.keys()];
  if (sizes.reduce((sum, size) => sum + size, 0) <= max) return all;

  const timeOf = (at: number) => items[at]?.state.dataUpdatedAt ?? 0;
  let left = max;
  const kept = new Set<number>();
  for (const at of all.toSorted((a, b) => timeOf(b) - timeOf(a))) {
    const size = sizes[at] ?? 0;
    if (size > left) continue;
    left -= size;
    kept.add(at);
  }
  return all.filter((at) => kept.has(at));
}
