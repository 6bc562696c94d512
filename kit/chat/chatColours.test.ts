import { chatColoursFor, fillForWhiteText } from './chatColours';

test.each([
  [
    '#2563EB',
    false,
    {
      solid: '#2563EB',
      tint: '#E5ECFD',
      tintInk: '#1F54C7',
      pollRest: '#F2F6FE',
      pollLead: '#B5CAF8',
      ring: '#9DB9F6',
      bright: '#7CA3F5',
      deep: '#1D4ED8',
      solidDeep: '#1E51C1',
    },
  ],
  [
    '#2563EB',
    true,
    {
      solid: '#2563EB',
      tint: '#1D305A',
      tintInk: '#6F98F2',
      pollRest: '#1C2947',
      pollLead: '#1E366D',
      ring: '#20428E',
    },
  ],
  ['#14B8A6', false, { solid: '#0E7F73' }],
  ['#14B8A6', true, { solid: '#0E8478' }],
  ['#475569', false, { tint: '#E9EBED', tintInk: '#475569' }],
  ['#ffcc00', false, { accent: '#FFCC00', bright: '#FFDF61', solid: '#896E00' }],
  ['#ffcc00', true, { solid: '#8F7200', tintInk: '#FFCC00' }],
  ['#7C3AED', true, { solid: '#7C3AED' }],
])('%s, dark %s', (colour, dark, expected) => {
  expect(chatColoursFor(colour, dark)).toMatchObject(expected);
});

test('a fill that no darkening can reach is black', () => {
  expect(fillForWhiteText('#808080', 22)).toBe('#000000');
});
