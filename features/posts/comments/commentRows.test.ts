import type { GroupMessage } from '@/contract/groupMessage';

import { threadComments } from '../threadComments';
import { type PendingComment, repliesAtTop, withPending } from './commentRows';

const gone = { id: 'x', name: null, snippet: null, deleted: true };
const say = (id: string, replyToId: string | null = null, more: object = {}) =>
  ({ id, replyToId, body: id, createdAt: id.slice(-1), author: { isMe: true }, ...more }) as GroupMessage;
const drawn = (comments: GroupMessage[]) =>
  threadComments(repliesAtTop(comments))
    .map(({ id }) => id)
    .join(' ');

test.each<[string, GroupMessage[], string]>([
  ['an answer to a reply stays in sight', [say('c3', 'b2'), say('b2', 'a1'), say('a1')], 'a1 b2 c3'],
  [
    'also when their comment is gone',
    [say('c3', 'b2'), say('b2', 'x', { replyTo: gone }), say('a1')],
    'b2 c3 a1',
  ],
  ['also when their comment is on no page', [say('c3', 'b2'), say('b2', 'old')], 'b2 c3'],
])('%s', (_, comments, order) => expect(drawn(comments)).toBe(order));

const sending = (id: string, before: string[] = []) =>
  ({ ...say(id), body: 'tea', before, sendState: 'sending' }) as PendingComment;
const tea = (id: string) => say(id, null, { body: 'tea' });

test.each<[string, GroupMessage[], PendingComment[], string]>([
  ['one on its way is the newest', [tea('old')], [sending('new', ['old'])], 'new old'],
  [
    'one that came live before its answer shows once',
    [tea('live'), tea('old')],
    [sending('new', ['old'])],
    'new old',
  ],
  ['the same words twice are two comments', [tea('a')], [sending('s2', ['a']), sending('s1')], 's2 s1'],
])('%s', (_, stored, pending, keys) =>
  expect(
    withPending(stored, pending)
      .map(({ id, clientKey }) => clientKey ?? id)
      .join(' '),
  ).toBe(keys),
);
