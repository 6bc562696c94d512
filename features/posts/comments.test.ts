import { QueryClient } from '@tanstack/react-query';

import { bumpCommentCount } from './bumpCommentCount';
import { isRepeatSend } from './isRepeatSend';
import { type Comment, threadComments } from './threadComments';

const gone = { id: 'x', name: null, snippet: null, deleted: true };
const say = (id: string, createdAt: number, replyToId: string | null = null, isGone = false): Comment => ({
  id,
  createdAt: String(createdAt),
  replyToId,
  ...(isGone && { replyTo: gone }),
});
const drawn = (comments: Comment[], all?: Comment[]) =>
  threadComments(comments, all)
    .map(({ id }) => id)
    .join(' ');

const [c1, c2] = [say('C1', 1), say('C2', 2)];
const [a, b] = [say('a', 3, 'C1'), say('b', 4, 'C1')];

test.each<[string, Comment[], Comment[] | undefined, string]>([
  ['replies stand under their comment, oldest first', [b, c2, a, c1], undefined, 'C2 C1 a b'],
  ['a reply to a comment that is not there stands alone', [say('r', 5, 'old'), c1], undefined, 'r C1'],
  [
    'replies to a deleted comment stay together',
    [c2, say('n', 9, 'x', true), c1, say('o', 8, 'x', true)],
    undefined,
    'C2 o n C1',
  ],
  ['replies may come from another list', [c1], [a, c1], 'C1 a'],
])('%s', (_, comments, all, order) => expect(drawn(comments, all)).toBe(order));

test.each([
  [null, 'hi', null, 0, false],
  [{ body: 'hi', replyToId: null, at: 0 }, 'hi', null, 9999, true],
  [{ body: 'hi', replyToId: null, at: 0 }, 'hi', null, 10_000, false],
  [{ body: 'hi', replyToId: null, at: 0 }, 'hi', 'C1', 1, false],
])('after %j, "%s" to %s at %d is a repeat: %s', (last, body, replyToId, at, repeat) =>
  expect(isRepeatSend(last, body, replyToId, at)).toBe(repeat),
);

test('the count of a post moves in lists and in its own record, never below 0', () => {
  const client = new QueryClient();
  client.setQueryData(['feed'], {
    pages: [{ messages: [{ id: 'p', commentCount: 0 }] }],
    pageParams: [null],
  });
  client.setQueryData(['thread'], { id: 'p', commentCount: 1 });
  client.setQueryData(['home'], [{ post: { id: 'p', commentCount: 5 } }, { id: 'p' }]);
  bumpCommentCount(client, 'p', -1);
  expect(client.getQueryData(['feed'])).toMatchObject({ pages: [{ messages: [{ commentCount: 0 }] }] });
  expect(client.getQueryData(['thread'])).toMatchObject({ commentCount: 0 });
  expect(client.getQueryData(['home'])).toEqual([{ post: { id: 'p', commentCount: 5 } }, { id: 'p' }]);
});
