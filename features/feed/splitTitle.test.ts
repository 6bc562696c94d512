/*
 * Pins the title limit from both sides: 80 letters make a title and 81 do not. Text that stays
 * whole also keeps its outer spaces.
 */
import { splitTitle } from './splitTitle';

test.each([
  [' Sunday \n\nMeet at six.\nBring water. ', 'Sunday', 'Meet at six.\nBring water.'],
  [`${'a'.repeat(80)}\nb`, 'a'.repeat(80), 'b'],
])('%j has a title', (whole, title, text) => expect(splitTitle(whole)).toEqual({ title, text }));

test.each(['One line ', 'One line\n', '\nBelow', '  \nBelow', `${'a'.repeat(81)}\nb`])(
  '%j stays whole',
  (text) => expect(splitTitle(text)).toEqual({ title: null, text }),
);
