/** Where a dragged row would land. */
export function dragTarget(from: number, dy: number, rowHeight: number, count: number) {
  return Math.min(count - 1, Math.max(0, Math.round(from + dy / rowHeight)));
}

/** The list with one item moved; null when nothing would change. */
export function moved<Item>(items: Item[], from: number, to: number): Item[] | null {
  if (to === from || to < 0 || to >= items.length) return null;
  const rest = items.toSpliced(from, 1);
  return rest.toSpliced(to, 0, items[from]!);
}
