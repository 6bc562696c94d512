/*
 * Checks that paneKey tells two components of one name apart, and what it gives without a key or
 * an element.
 */
import { createElement } from 'react';

import { paneKey } from './PaneEnter';

test('panes whose functions a build gave the same name are told apart', () => {
  // Both arrows take the name e from their property, so only their identity differs, and the
  // second one met becomes 'e 2'.
  const [first, second] = [{ e: () => null }, { e: () => null }].map(({ e }) => e);
  const keyOf = (type: typeof first, key?: string) => paneKey(createElement(type!, { key }));
  expect([keyOf(first, '7'), keyOf(second, '7'), keyOf(first)]).toEqual(['e:7', 'e 2:7', 'e:']);
  expect(paneKey(null)).toBe('none');
});
