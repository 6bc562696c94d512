import type { DemoCommunity } from './DemoCommunity';

/** Food that does one good: diet plans, and recipes with their numbers. */
export const halka: DemoCommunity = {
  handle: 'halka',
  name: 'Halka Phulka',
  niche: 'health_nutrition',
  theme: 'green',
  description: 'Home food, a little lighter.',
  creator: 'shabnam',
  members: ['farhan', 'neha', 'imran'],
  quiet: 9,
  since: '60d',
  groups: [
    {
      key: 'recipes',
      name: 'What to cook',
      type: 'broadcast',
      posts: [
        {
          by: 'shabnam',
          at: '6d 07:30',
          kind: 'recipe',
          text: 'Moong chilla',
          payload: {
            type: 'recipe',
            title: 'Moong chilla',
            minutes: 15,
            serves: 2,
            kcal: 210,
            meal: 'breakfast',
            diet: 'veg',
            tags: ['PCOS-friendly'],
            ingredients: ['1 cup moong dal, soaked', '1 inch ginger', 'Salt'],
            steps: ['Grind the dal with ginger and salt', 'Cook thin rounds on a hot tawa'],
          },
          love: 7,
        },
        {
          by: 'shabnam',
          at: '3d 12:00',
          kind: 'recipe',
          text: 'Lauki and chana dal',
          payload: {
            type: 'recipe',
            title: 'Lauki and chana dal',
            minutes: 35,
            serves: 3,
            kcal: 280,
            meal: 'lunch',
            diet: 'veg',
            ingredients: ['1 lauki', '1/2 cup chana dal', '1 tsp cumin'],
            steps: ['Pressure-cook all of it', 'Add the cumin in hot ghee'],
          },
          love: 4,
        },
      ],
    },
  ],
};
