/*
 * Turns a list of recipes into filter chips, and holds the meals and tile tones that go with
 * recipes. Meals are counted by running their test over the list, while tags are tallied in a map
 * and cut down to the commonest. Each chip carries the test by which a list can be filtered.
 */
import type { TileTone } from '@/kit/theme/tileTones';

export const RECIPE_ARTS: readonly TileTone[] = ['orange', 'gold', 'red', 'green', 'pink'];
export const DIET_RECIPE_ARTS: readonly TileTone[] = ['orange', 'green', 'gold', 'teal'];
export const RECIPE_MEALS = ['breakfast', 'lunch', 'dinner', 'snack'] as const;

type Meal = (typeof RECIPE_MEALS)[number];

interface Recipe {
  meal?: Meal | null;
  tags?: readonly string[];
}

export interface RecipeChip {
  key: string;
  label: string;
  count: number;
  test: (recipe: Recipe) => boolean;
}

const MOST_TAGS = 3;

/**
 * The first tag wins. Without tags only a snack is named, and other meals give null.
 */
export const recipeTag = ({ meal, tags }: Recipe, words: { snack: string }) =>
  tags?.[0] ?? (meal === 'snack' ? words.snack : null);

export const hasRecipeFields = (recipes: readonly Recipe[]) =>
  recipes.some(({ meal, tags }) => meal || tags?.length);

function tagChips(recipes: readonly Recipe[]) {
  const chips = new Map<string, RecipeChip>();
  for (const label of recipes.flatMap(({ tags }) => tags ?? [])) {
    const tag = label.toLowerCase();
    const test = ({ tags = [] }: Recipe) => tags.some((each) => each.toLowerCase() === tag);
    // The first spelling met becomes the label, and later ones only raise the count.
    const chip = chips.get(tag) ?? { key: `tag:${tag}`, label, count: 0, test };
    chips.set(tag, { ...chip, count: chip.count + 1 });
  }
  // In a longer list, a tag of one recipe filters nothing worth a chip.
  const least = recipes.length >= 4 ? 2 : 1;
  // The sort is stable, so ties keep the order of first use: a 2, b 2, c 2, d 3 becomes d 3, a 2,
  // b 2, and c is cut.
  return [...chips.values()]
    .filter(({ count }) => count >= least)
    .toSorted((a, b) => b.count - a.count)
    .slice(0, MOST_TAGS);
}

/** The meals that occur, then the commonest tags. */
export function recipeChips(recipes: readonly Recipe[], mealWords: Record<Meal, string>): RecipeChip[] {
  const meals = RECIPE_MEALS.map((meal) => {
    const test = (recipe: Recipe) => recipe.meal === meal;
    return { key: `meal:${meal}`, label: mealWords[meal], count: recipes.filter(test).length, test };
  });
  return [...meals.filter(({ count }) => count > 0), ...tagChips(recipes)];
}
