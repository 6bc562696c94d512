import type { GroupMessage } from '@/contract/groupMessage';

import { firstUnreadId, inOrder, lastArchived, newestSentId, oldestFirst } from './feedOrder';

const row = (id: string, publishedAt = '', more: Partial<GroupMessage> = {}) =>
  ({ id, publishedAt, ...more }) as GroupMessage;
const pageOf = (...ids: string[]) => ({ messages: ids.map((id) => row(id)) });
const ids = (rows: GroupMessage[]) => rows.map(({ id }) => id).join('');

test('pages become one list, oldest first', () => {
  expect(ids(oldestFirst([pageOf('E', 'D', 'C'), pageOf('B', 'A')]))).toBe('ABCDE');
  expect(oldestFirst(undefined)).toEqual([]);
});

test.each([
  [2, 'D'],
  [5, 'A'],
  [6, null],
  [0, null],
  [undefined, null],
])('%s unread messages begin at %s', (count, id) => {
  expect(
    firstUnreadId(
      [...'ABCDE'].map((each) => row(each)),
      count,
    ),
  ).toBe(id);
});

test('the newest message that the server knows is not one on its way', () => {
  expect(newestSentId([pageOf('sending-1-1', 'B', 'A')])).toBe('B');
  expect(newestSentId([pageOf('sending-1-1')])).toBeUndefined();
  expect(newestSentId(undefined)).toBeUndefined();
});

test('what arrives late finds its place, and what is on its way stays last', () => {
  const list = [row('A', '1'), row('X', '9', { sending: true }), row('C', '3'), row('B', '2'), row('D', '3')];
  expect(ids(inOrder(list))).toBe('ABCDX');
  const sorted = [row('A', '1'), row('B', '2')];
  expect(inOrder(sorted)).toBe(sorted);
});

test('what was archived is known by its time, also when only the pins still hold it', () => {
  const at = (archiveAt: string | null) => ({ archiveAt }) as GroupMessage;
  const day = (date: number) => new Date(Date.UTC(2026, 0, date)).toISOString();
  const pages = [{ messages: [at(null), at(day(2)), at(day(9))], pinned: [at(day(3))] }];
  expect(lastArchived(pages, Date.parse(day(5)))).toBe(day(3));
  expect(lastArchived(pages, Date.parse(day(1)))).toBe('');
});
