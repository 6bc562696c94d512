import { fireEvent, render, screen } from '@testing-library/react-native';

import type { RecipePayload } from '@/contract/structuredPosts';

import { Cooking } from './Cooking';
import { recipeOf } from './recipeOf';

const taro = (steps: string[], ingredient = '500 g taro leaves') =>
  recipeOf({
    type: 'recipe',
    title: 'Taro leaves',
    ingredients: [ingredient],
    steps,
  } as RecipePayload)!;

test('a warning that is added while somebody cooks takes no tick from the line that stood there', async () => {
  const page = (...steps: string[]) => <Cooking recipe={taro(steps)} chosen={4} onChoose={() => undefined} />;
  const ticked = () => screen.queryAllByRole('checkbox', { checked: true }).length;
  const { rerender } = await render(page('Wash the leaves', 'Serve'));
  await fireEvent.press(screen.getByText('taro leaves'));
  await fireEvent.press(screen.getByText('1. Wash the leaves'));
  expect(ticked()).toBe(2);
  await rerender(page('Careful: raw leaves burn', 'Wash the leaves', 'Serve'));
  expect(ticked()).toBe(1);
});

test('an amount that is corrected while somebody cooks is open again, however many they cook for', async () => {
  const page = (ingredient: string, chosen: number) => (
    <Cooking recipe={taro([], ingredient)} chosen={chosen} onChoose={() => undefined} />
  );
  const { rerender } = await render(page('2 tbsp soda', 4));
  await fireEvent.press(screen.getByText('soda'));
  await rerender(page('2 tbsp soda', 2));
  expect(screen.getByRole('checkbox')).toBeChecked();
  await rerender(page('½ tsp soda', 2));
  expect(screen.getByRole('checkbox')).not.toBeChecked();
});
