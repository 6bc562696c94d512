/*
 * Lays one table over another that covers each kind of value, then checks the result and that the
 * base was left alone.
 */
import { merge } from './merge';

test('Hindi is laid over English leaf by leaf', () => {
  const say = () => 'x';
  const base = {
    text: 'a',
    empty: 'b',
    none: 'c',
    list: ['1', '2'],
    nested: { kept: 1, changed: 2 },
    say,
    kept: {},
  };
  // An empty text counts as a text and replaces; `null` does not.
  const over = { empty: '', none: null, list: ['१'], nested: { changed: 3 }, say: { a: 1 }, more: say };
  const merged = merge(base, over);
  expect(merged).toEqual({
    text: 'a',
    empty: '',
    none: 'c',
    list: ['१'],
    nested: { kept: 1, changed: 3 },
    say: { a: 1 },
    kept: {},
    more: say,
  });
  expect([merged.kept === base.kept, base.nested.changed]).toEqual([true, 2]);
});
