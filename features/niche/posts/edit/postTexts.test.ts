import { samplePost } from '@/features/gallery/samplePosts';

import { changesOf, isComplete, textsOf } from './postTexts';

const dal = samplePost('creator', 'Dal', {
  kind: 'recipe',
  payload: {
    type: 'recipe',
    title: 'Dal',
    serves: 3,
    ingredients: ['1 cup dal', '2 tbsp salt'],
    steps: ['Boil 20 minutes'],
    stepItems: [{ text: 'Boil 20 minutes', timerSeconds: 900 }],
  },
});

test('a corrected amount reaches what is cooked and bought by, and leaves the rest of the recipe', () => {
  const texts = textsOf(dal);
  expect(changesOf(dal, texts)).toEqual({});
  expect(changesOf(dal, { ...texts, ingredients: '1 cup dal\n2 tsp salt' })).toEqual({
    payload: {
      ...dal.payload,
      ingredients: ['1 cup dal', '2 tsp salt'],
      ingredientItems: [
        { name: 'dal', qty: 1, unit: 'cup' },
        { name: 'salt', qty: 2, unit: 'tsp' },
      ],
    },
  });
  expect(isComplete({ ...texts, ingredients: ' ' })).toBe(true);
  expect(isComplete({ ...texts, ingredients: ' ', steps: '-' })).toBe(false);
});

test('the words of a recipe follow its name while they are the same', () => {
  const renamed = { ...textsOf(dal), title: 'Dal tadka ' };
  const payload = { ...dal.payload, title: 'Dal tadka' };
  expect(changesOf(dal, renamed)).toEqual({ body: 'Dal tadka', payload });
  const told = { ...dal, body: 'My grandmother’s' };
  expect(textsOf(told)).toMatchObject({ body: told.body });
  expect(changesOf(told, { ...renamed, body: told.body })).toEqual({ payload });
});

test('one sign of a horoscope is corrected, and words that stand at its head can be taken away', () => {
  const payload = {
    type: 'horoscope',
    date: '2026-03-05',
    variants: { leo: 'Rest.', aries: 'Go.' },
    details: {},
  };
  const post = samplePost('creator', 'Leo: wait', { kind: 'horoscope', payload });
  const texts = { ...textsOf(post), leo: 'Wait.', body: '' };
  expect(changesOf(post, texts)).toEqual({
    body: '',
    payload: { ...payload, variants: { leo: 'Wait.', aries: 'Go.' } },
  });
  expect(isComplete({ ...texts, leo: '', aries: ' ' })).toBe(false);
  expect(textsOf({ ...post, body: null })).not.toHaveProperty('body');
});
