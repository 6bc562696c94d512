/*
 * Runs recipeChips on small lists and compares the chips, written as label and count, with one
 * string.
 */
import { recipeChips } from './recipeChips';

const MEALS = { breakfast: 'Breakfast', lunch: 'Lunch', dinner: 'Dinner', snack: 'Snack' };
/**
 * Each argument is one recipe, its tags split at the spaces: 'a b' gives the tags a and b.
 */
const tagged = (...lists: string[]) => lists.map((list) => ({ tags: list.split(' ') }));

test.each([
  ['tags in any case are one', tagged('Quick', 'quick', 'QUICK'), 'Quick 3'],
  ['among four recipes a single use is too few', tagged('a', 'b', 'c', 'd'), ''],
  ['three tags at most, the commonest first', tagged('a b', 'a b', 'c d', 'c d', 'd'), 'd 3, a 2, b 2'],
  [
    'meals lead, in the day’s order',
    [{ meal: 'snack' as const, tags: ['a'] }, { meal: 'lunch' as const }],
    'Lunch 1, Snack 1, a 1',
  ],
])('%s', (_, recipes, said) => {
  const chips = recipeChips(recipes, MEALS);
  expect(chips.map(({ label, count }) => `${label} ${count}`).join(', ')).toBe(said);
  // A chip's count has to agree with what its own test lets through.
  for (const { test: keeps, count } of chips) expect(recipes.filter(keeps)).toHaveLength(count);
});
