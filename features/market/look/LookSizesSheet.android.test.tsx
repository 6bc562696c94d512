import { fireEvent, render, screen } from '@testing-library/react-native';

import { blankProduct } from '@/service/market/storedProducts';

import { LookSizesSheet } from './LookSizesSheet';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

test('whoever chose a blue M can still take the red L', async () => {
  const variant = (Size: string, Colour: string) => ({
    id: `${Size}-${Colour}`,
    label: '',
    options: { Size, Colour },
    stock: 1,
    pricePaise: 100,
    mrpPaise: null,
    low: false,
    restockOn: null,
    alertOn: false,
  });
  const kurta = {
    ...blankProduct('kurta', 'physical'),
    options: [
      { name: 'Size', values: ['M', 'L'] },
      { name: 'Colour', values: ['Blue', 'Red'] },
    ],
    variants: [variant('M', 'Blue'), variant('L', 'Red')],
  };
  const add = jest.fn();
  await render(<LookSizesSheet products={[kurta]} onAdd={add} onClose={jest.fn()} />);
  for (const label of ['M', 'Blue', 'Blue', 'L', 'Red'])
    await fireEvent.press(screen.getByRole('radio', { name: label }));
  await fireEvent.press(screen.getByRole('button', { name: /add/i }));
  expect(add).toHaveBeenCalledWith([{ product: kurta, variantId: 'L-Red' }]);
});
