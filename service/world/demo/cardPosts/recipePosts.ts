import type { DemoPost } from '../DemoCommunity';
import type { CardPosts } from './CardPosts';

const recipe = (
  at: string,
  title: string,
  meal: string,
  minutes: number,
  ingredients: string[],
  steps: string[],
): DemoPost => ({
  by: 'meera',
  at,
  kind: 'recipe',
  payload: { type: 'recipe', title, meal, minutes, serves: 2, ingredients, steps },
});

export const recipePosts: CardPosts = {
  stall: [
    recipe(
      '198d 17:00',
      'Sattu cooler for hot mornings',
      'snack',
      5,
      ['4 tbsp sattu', '500 ml water', '1 lemon', 'Black salt'],
      ['Whisk the sattu into the water.', 'Add lemon and salt.'],
    ),
    recipe(
      '197d 17:00',
      'Khichdi on the night before a race',
      'dinner',
      30,
      ['1 cup rice', '1 cup moong dal', '1 tsp cumin', '1 tbsp ghee'],
      ['Fry the cumin in ghee.', 'Add rice, dal and water, and simmer for 25 minutes.'],
    ),
  ],
  board: [
    recipe(
      '198d 08:00',
      'Date and peanut laddoos',
      'snack',
      20,
      ['12 dates', '100 g peanuts', '2 tbsp sesame'],
      ['Roast the peanuts.', 'Grind with the dates, and roll in sesame.'],
    ),
  ],
};
