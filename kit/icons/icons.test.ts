/*
 * Checks the rules that icon drawing rests on: how names resolve to glyphs, how duotone areas are
 * filled, how colours are put into markup, and which drawing leaves the cache first.
 */
import { glyphFor, NAMES } from './glyphNames';
import { keepNewest } from './keepNewest';
import { KIT_ICONS_ON } from './kitIconsOn';
import { glyphXml, kitIconXml } from './svgDocument';

test('every name of the table has a glyph; a glyph key names itself; others are left to the open set', () => {
  expect(Object.keys(NAMES).filter((name) => !glyphFor(name))).toEqual([]);
  expect(glyphFor('calendar')).toBe(glyphFor('cal'));
  expect(glyphFor('volume-2')).toBeUndefined();
  // An inherited property name must not pass for a glyph.
  expect(glyphFor('constructor')).toBeUndefined();
});

test('duotone areas are tinted, and outlined once they are solid', () => {
  expect(glyphXml('<path class="d"/>', '#123456')).toContain(
    '<path fill="#123456" fill-opacity="0.16" stroke="none"/>',
  );
  expect(glyphXml('<path class="d"/>', '#123456', 1)).toContain('fill-opacity="1" stroke="#123456"');
});

test('a colour from outside cannot add markup', () => {
  // The filled lock holds both placeholders, so one document tests the ink and the cut colour.
  const document = kitIconXml(KIT_ICONS_ON.lock ?? '', '"/><img src=x onerror=alert(1)>', '"><b>', 1.8);
  expect(document).not.toMatch(/<img|<b>/);
  expect(document).not.toMatch(/CUTOUT|currentColor/);
});

test('the drawing made first goes first, also when it was just drawn', () => {
  const make = jest.fn((text: string) => ({ text }));
  const drawing = keepNewest(2, make);
  const first = drawing('a');
  drawing('b');
  expect(drawing('a')).toBe(first);
  // The cache is full with a and b, and the hit on a did not renew it, so c pushes a out. The next
  // call makes a again: a, b, c, a are four makes.
  drawing('c');
  expect(drawing('a')).not.toBe(first);
  expect(make).toHaveBeenCalledTimes(4);
});
