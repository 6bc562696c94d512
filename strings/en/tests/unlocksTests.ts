/**
 * A count of 0 reads "Unlocks all its tests", not "0 tests".
 */
export const unlocksTests = (count: number) =>
  `Unlocks ${count === 0 ? 'all its tests' : count === 1 ? '1 test' : `${count} tests`}`;
