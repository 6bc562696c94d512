/** The phone's engine and older browsers lack this one; everything else in use here they have. */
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
