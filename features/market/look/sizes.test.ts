import { variantWith } from './LookSizesSheet';

const variant = (Size: string, Colour: string, stock: number) => ({
  id: `${Size}-${Colour}`,
  label: '',
  options: { Size, Colour },
  stock,
  pricePaise: 100,
  mrpPaise: null,
  low: false,
  restockOn: null,
  alertOn: false,
});
const variants = [variant('S', 'Red', 0), variant('M', 'Blue', 2), variant('L', 'Red', 1)];

test.each([
  [{ Size: 'S' }, undefined],
  [{ Size: 'L' }, 'L-Red'],
  [{ Colour: 'Blue', Size: 'L' }, undefined],
  [{ Colour: 'Blue', Size: 'M' }, 'M-Blue'],
])('the picks %j can be had as %s', (picks, id) => {
  expect(variantWith({ variants }, picks)?.id).toBe(id);
});
