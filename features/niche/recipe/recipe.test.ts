/*
 * Checks the text side of recipes: reading ingredient lines, scaling and writing amounts, finding
 * durations in steps, and reading a payload. Most cases are table rows that give an input and what
 * should come out. They call the functions directly, without rendering or network.
 */
import { parseIngredient } from './parseIngredient';
import { amountText, formatQty } from './quantities';
import { recipeItems, recipeOf } from './recipeOf';
import { clock, stepWithoutTimer, timerFromStep } from './stepTimes';

/**
 * A short blank for table cells where no value is expected.
 */
const _ = undefined;

// A line with an amount but no name still needs one: "2 cups" keeps its whole text, and "500ml"
// takes its unit. Ranges and sums stay whole as names, but in "2 tbsp ghee + 1 tsp for the pan"
// the plus comes after the name, so the first amount is read.
test.each([
  ['200G Paneer', 200, 'G', 'Paneer'],
  ['500ml', 500, 'ml', 'ml'],
  [' 500  ml of water', 500, 'ml', 'water'],
  ['1 1/2 cups milk', 1.5, 'cups', 'milk'],
  ['1½ tbsp ghee', 1.5, 'tbsp', 'ghee'],
  ['1 ⅙ cup sugar', 1 + 1 / 6, 'cup', 'sugar'],
  ['1⅙ cup sugar', _, _, '1⅙ cup sugar'],
  ['2 tbsp. oil', 2, 'tbsp', 'oil'],
  ['2 cups', 2, 'cups', '2 cups'],
  ['1 katori dal', 1, _, 'katori dal'],
  ['2 of eggs', 2, _, 'of eggs'],
  ['2 0.5 cups', 2, _, '0.5 cups'],
  ['1/0 cup rice', _, _, '1/0 cup rice'],
  ['२½ कप दूध', 2.5, _, 'कप दूध'],
  ['3', _, _, '3'],
  ['Salt to taste', _, _, 'Salt to taste'],
  ['1 to 2 cups water', _, _, '1 to 2 cups water'],
  ['२ से ३ हरी मिर्च', _, _, '२ से ३ हरी मिर्च'],
  ['3 – 4 cloves', _, _, '3 – 4 cloves'],
  ['1 cup + 2 tbsp sugar', _, _, '1 cup + 2 tbsp sugar'],
  ['2 tbsp ghee + 1 tsp for the pan', 2, 'tbsp', 'ghee + 1 tsp for the pan'],
])('the ingredient line %s', (line, qty, unit, name) => {
  // toEqual treats an undefined property like an absent one, so blanks match results that leave
  // out qty or unit.
  expect(parseIngredient(line)).toEqual({ qty, unit, name });
});

// One cup for 8, cooked for 1, is 0.125 cup; below a quarter it becomes 0.125 × 16 = 2 tbsp. A
// quarter itself keeps its unit. With serves at 0 there is nothing to divide by, and the amount
// stays.
test.each([
  [2, 'cups', 4, 2, '1 cup'],
  [2, 'cups', 4, 3, '1½ cups'],
  [1, 'cup', 3, 1, '⅓ cup'],
  [1, 'cup', 8, 1, '2 tbsp'],
  [1, 'tbsp', 4, 1, '¼ tbsp'],
  [1, 'tbsp', 6, 1, '½ tsp'],
  [3, 'cloves', 4, 1, '¾ clove'],
  [1, 'katori', 2, 3, '1½ katoris'],
  [1, 'Cups', 4, 4, '1 cup'],
  [200, 'G', 4, 6, '300 G'],
  [2, _, 4, 1, '½'],
  [2, 'g', 0, 5, '2 g'],
  [0, 'g', 4, 4, ''],
])('%s %s for %s people, cooked for %s', (qty, unit, serves, chosen, shown) => {
  expect(amountText({ name: '', qty, unit }, serves, chosen)).toBe(shown);
});

// A glyph must lie within 0.04: 0.2 is about 0.033 from ⅙ and takes it, while 0.4 is near none and
// stays a decimal. From 100 on, amounts are whole.
test('amounts are shown with the nearest kitchen fraction', () => {
  const shown = [0.1, 0.2, 0.3, 0.4, 0.45, 1.15, 2.97, 99.95, 150.5].map(formatQty);
  expect(shown.join(' ')).toBe('⅛ ⅙ ⅓ 0.4 0.5 1⅛ 3 100 151');
});

// The last column is the step without its duration; a blank means that the text stays as it was.
// "Wait 3 s" is too short for a timer, yet its duration is still cut. A range takes its upper end,
// 12 × 60 = 720.
test.each([
  ['Simmer for 10 minutes', 600, 'Simmer'],
  ['Rest, 5 min', 300, 'Rest'],
  ['Boil 1.5 hours', 5400, 'Boil'],
  ['Soak for 1/2 hour', 1800, 'Soak'],
  ['Soak 1 1/2 hours', 5400, 'Soak'],
  ['Soak 1½ h', 5400, 'Soak'],
  ['Rest for 1 hour 30 minutes', 5400, 'Rest'],
  ['Chill 2 hrs and 15 min, then cut', 8100, _],
  ['Wait 3 s', _, 'Wait'],
  ['Simmer for 10-12 minutes', 720, _],
  ['Simmer 10 to 12 min', 720, _],
  ['Bake 20 min.', 1200, _],
  ['10 minutes', 600, _],
  ['Add 2 medium onions', _, _],
])('the step %s', (text, seconds, rest) => {
  expect([timerFromStep(text), stepWithoutTimer(text)]).toEqual([seconds, rest ?? text]);
});

// Rounding comes before the split into minutes and seconds, so 599.6 becomes 10:00 and not 09:60.
test('a timer shows hours only when it has some', () => {
  expect([-1, 65, 599.6, 3725].map(clock)).toEqual(['00:00', '01:05', '10:00', '1:02:05']);
});

// The number among the ingredients, the null step and the steps that are no list are each dropped
// without failing the whole recipe.
test('a recipe without usable items is read from its lines', () => {
  const payload = {
    type: 'recipe',
    title: 'Chai',
    ingredients: ['2 cups water', 7],
    stepItems: [null],
    steps: 'x',
  };
  expect(recipeItems(recipeOf(payload)!)).toEqual({
    ingredients: [{ name: 'water', qty: 2, unit: 'cups' }],
    steps: [],
  });
});
