import { act, renderHook } from '@testing-library/react-native';

import { choosing, leftWith, useChoice, variantWith } from './useChoice';

const variant = (Size: string, Colour: string, stock: number) => ({
  id: `${Size}-${Colour}`,
  options: { Size, Colour },
  stock,
  label: `${Size}, ${Colour}`,
  pricePaise: 100,
  mrpPaise: null,
  low: false,
  restockOn: null,
  alertOn: false,
});

const shirt = {
  kind: 'physical' as const,
  stock: null,
  lowStock: false,
  pricePaise: 100,
  mrpPaise: null,
  options: [
    { name: 'Size', values: ['S', 'M', 'L'] },
    { name: 'Colour', values: ['Blue', 'Red'] },
  ],
  variants: [variant('S', 'Blue', 0), variant('M', 'Blue', 2), variant('L', 'Red', 1)],
};

test('nobody gets a size or colour that they did not choose', async () => {
  const { result } = await renderHook(() => useChoice(shirt));
  const seen = () => [result.current.toChoose, result.current.variant?.id, result.current.canBeHad];
  expect(seen()).toEqual(['Size', 'M-Blue', true]);
  await act(async () => result.current.choose('Size', 'L'));
  expect(seen()).toEqual(['Colour', 'L-Red', true]);
  await act(async () => result.current.choose('Colour', 'Red'));
  expect(seen()).toEqual([undefined, 'L-Red', true]);
  await act(async () => result.current.choose('Colour', 'Blue'));
  expect(seen()).toEqual([undefined, undefined, false]);
});

test('a set is not shown at the price of one piece, and each costs its own once it is chosen', async () => {
  const piece = { ...variant('One', 'Blue', 74), pricePaise: 60 };
  const variants = [piece, { ...variant('Set', 'Blue', 2), pricePaise: 1850 }];
  const { result } = await renderHook(() => useChoice({ ...shirt, pricePaise: 1850, variants }));
  const prices = [result.current.unitPaise];
  for (const size of ['One', 'Set']) {
    await act(async () => result.current.choose('Size', size));
    prices.push(result.current.unitPaise);
  }
  expect(prices).toEqual([1850, 60, 1850]);
});

test.each([
  ['its offer is asked for the set, too', 1850, [2, 1, 1], {}, 'Set-Blue'],
  ['in two colours it is not shown at the price of one piece', 60, [2, 1, 1], { Size: 'Set' }, 'Set-Gold'],
  ['nor where no size costs what the lists say', 1900, [2, 1, 0], {}, 'Set-Blue'],
  ['sold out, it keeps the price of the lists', 1850, [0, 0, 0], {}, 'Set-Blue'],
])('of a set and its piece: %s', (_why, pricePaise, [one, blue, gold], picked, stands) => {
  const variants = [
    { ...variant('One', 'Blue', one!), pricePaise: 60 },
    { ...variant('Set', 'Blue', blue!), pricePaise: 1850 },
    { ...variant('Set', 'Gold', gold!), pricePaise: 2100 },
  ];
  expect(variantWith({ pricePaise, variants }, picked)?.id).toBe(stands);
});

test('the last big red one hides no small blue one', async () => {
  const cups = [
    variant('S', 'Blue', 1),
    variant('S', 'Red', 0),
    variant('L', 'Blue', 0),
    variant('L', 'Red', 2),
  ];
  const { result } = await renderHook(() => useChoice({ ...shirt, variants: cups }));
  const seen = () => [result.current.toChoose, result.current.variant?.id, result.current.canBeHad];
  await act(async () => result.current.choose('Size', 'L'));
  await act(async () => result.current.choose('Colour', 'Red'));
  await act(async () => result.current.choose('Size', 'S'));
  expect(seen()).toEqual(['Colour', 'S-Blue', true]);
  await act(async () => result.current.choose('Colour', 'Blue'));
  expect(seen()).toEqual([undefined, 'S-Blue', true]);
});

test('whoever wants a red one in a size that has sold out is told of the red one', () => {
  const chosen = { Size: 'L', Colour: 'Red' };
  const variants = [variant('S', 'Blue', 0), variant('S', 'Red', 0), variant('L', 'Red', 1)];
  expect(choosing({ ...shirt, variants }, chosen, 'Size', 'S')).toEqual({ Size: 'S', Colour: 'Red' });
});

test('a size of which one colour is scarce is not scarce while there is plenty of another', () => {
  const few = { ...variant('L', 'Blue', 3), low: true };
  const cups = { variants: [few, variant('L', 'Red', 20), variant('S', 'Red', 5)] };
  expect(leftWith(cups, { Size: 'L' })).toEqual({ stock: 23, low: false });
  expect(leftWith(cups, { Size: 'L', Colour: 'Blue' })).toEqual({ stock: 3, low: true });
});
