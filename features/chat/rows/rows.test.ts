/*
 * Checks how texts are cut for bold type and how messages become rows. The row tests compare just
 * the fields that they are about, and use posts of one author a minute apart, which stand in a
 * single run unless something parts them.
 */
import type { GroupMessage } from '@/contract/groupMessage';

import { boldSpans } from './boldSpans';
import { feedRows } from './feedRows';

test.each([
  [
    [
      [3, 5],
      [1, 2],
    ],
    'a*b*c*de*f',
  ],
  [
    [
      [1, 4],
      [2, 6],
    ],
    'a*bcd*ef',
  ],
  [[[4, 7]], 'abcdef'],
  [[], 'abcdef'],
])('%j in bold: %s', (spans, drawn) => {
  // Spans are written as pairs to keep the table short. The first case gives them out of order,
  // the second lets [2, 6] overlap [1, 4] and expects it to be dropped whole.
  const given = spans.map(([start = 0, end = 0]) => ({ start, end }));
  const pieces = boldSpans('abcdef', given);
  expect(pieces.map(({ text, bold }) => (bold ? `*${text}*` : text)).join('')).toBe(drawn);
});

/**
 * Holds only the fields that the rows read here, hence the cast.
 */
const post = (id: string, minute: number) =>
  ({
    id,
    kind: 'text',
    body: id,
    attachments: [],
    payload: null,
    author: { membershipId: 'asha', alias: 'Asha', isMe: false },
    publishedAt: new Date(2026, 0, 5, 8, minute).toISOString(),
  }) as unknown as GroupMessage;

test('the line above what is new parts a run, and rows in which nothing changed are the same ones', () => {
  // Made once, outside draw: feedRows remembers rows by the post object, so fresh posts would
  // never give back an old row.
  const posts = [post('a', 0), post('b', 1), post('c', 2)];
  const words = { today: 'Today', yesterday: 'Yesterday', older: () => 'Earlier' };
  const draw = (unreadId: string | null) =>
    feedRows(posts, { chat: true, words, unreadId, flash: null, reported: new Set() });
  const before = draw(null);
  expect(before.map(({ runFirst, runLast }) => [runFirst, runLast])).toEqual([
    [true, false],
    [false, false],
    [false, true],
  ]);
  // With c unread, b ends its run because the next post is the unread one, and c is both first and
  // last.
  const after = draw('c');
  expect(after.map(({ unread, runFirst, runLast }) => [unread, runFirst, runLast])).toEqual([
    [false, true, false],
    [false, false, true],
    [true, true, true],
  ]);
  // Identity, not equality: nothing changed in the row of a, so the very same object must come
  // back for memo to skip it.
  expect(after[0]).toBe(before[0]);
});

test('what was written under an alias stands in no run below its writer’s name', () => {
  const named = post('a', 0);
  // Both posts have the same membershipId, but the second has no displayName. That difference
  // alone must start a new run.
  const posts = [{ ...named, author: { ...named.author, displayName: 'Asha Rao' } }, post('b', 1)];
  const words = { today: 'Today', yesterday: 'Yesterday', older: () => 'Earlier' };
  const rows = feedRows(posts, { chat: true, words, unreadId: null, flash: null, reported: new Set() });
  expect(rows.map(({ runFirst }) => runFirst)).toEqual([true, true]);
});

test('an answer to what I reported is marked, until I ask to see it', () => {
  const replyTo = { id: 'a', name: 'Asha', snippet: 'Pay me', deleted: false };
  const posts = [post('a', 0), { ...post('b', 1), replyTo }, post('c', 2)];
  const words = { today: 'Today', yesterday: 'Yesterday', older: () => 'Earlier' };
  // The set holds ids of reported posts. Only b answers a, so only b is marked, and a itself is
  // not.
  const marked = (reported: string[]) =>
    feedRows(posts, { chat: true, words, unreadId: null, flash: null, reported: new Set(reported) }).map(
      ({ quotesReported }) => quotesReported,
    );
  expect(marked(['a'])).toEqual([false, true, false]);
  expect(marked([])).toEqual([false, false, false]);
});
