/** Recipes and what to buy for them. */
export const recipes = {
  minutes: (minutes: number) => `${minutes} min`,
  kcal: (kcal: number) => `${kcal} kcal`,
  all: 'All',
  quick: 'Under 15 min',
  see: 'See',
  search: (count: number) => (count === 1 ? 'Search 1 recipe' : `Search ${count} recipes`),
  meals: { breakfast: 'Breakfast', lunch: 'Lunch', dinner: 'Dinner', snack: 'Snack' },
  none: 'No recipes yet',
  notFound: 'No recipe like that',
  listEmpty: 'Nothing to buy',
  listEmptyBody: 'Open a recipe and add what it needs.',
};
