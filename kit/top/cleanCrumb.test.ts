/*
 * Pins how stray separators are trimmed and merged, and that a crumb without letters or digits
 * becomes null.
 */
import { cleanCrumb } from './cleanCrumb';

test.each([
  [' · . Yoga · Asha ·', 'Yoga · Asha'],
  ['Yoga · · · Asha Pvt. Ltd.', 'Yoga · Asha Pvt. Ltd.'],
  ['a · · b', 'a · b'],
  ['a··b', 'a··b'],
  ['आशा · 3', 'आशा · 3'],
  [' · . ·', null],
  [undefined, null],
])('%p reads %p', (text, crumb) => expect(cleanCrumb(text)).toBe(crumb));
