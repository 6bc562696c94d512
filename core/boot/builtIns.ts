/** What the phone's engine or older browsers lack. `lib` in tsconfig.json names all that may be used. */
if (!Array.prototype.toSorted) {
  // eslint-disable-next-line no-extend-native
  Object.defineProperty(Array.prototype, 'toSorted', {
    configurable: true,
    writable: true,
    value<Item>(this: Item[], compare?: (a: Item, b: Item) => number) {
      // eslint-disable-next-line unicorn/no-array-sort
      return [...this].sort(compare);
    },
  });
}

if (!Map.groupBy) {
  Object.defineProperty(Map, 'groupBy', {
    configurable: true,
    writable: true,
    value<Item, Key>(items: Iterable<Item>, keyOf: (item: Item, at: number) => Key) {
      const groups = new Map<Key, Item[]>();
      let at = 0;
      for (const item of items) {
        const key = keyOf(item, at++);
        const group = groups.get(key);
        if (group) group.push(item);
        else groups.set(key, [item]);
      }
      return groups;
    },
  });
}
