import type { GroupMessage } from '@/contract/groupMessage';

import { isSameTry } from './isSameTry';

const first = {
  body: 'The class begins at six today, please bring your own mat',
  attachments: [],
  replyToId: null,
  topicId: null,
  createdAt: '2026-12-27T12:00:00Z',
} as unknown as GroupMessage;

test.each<[string, Partial<GroupMessage>, boolean]>([
  ['long words half a minute later', {}, true],
  ['a short word', { body: 'ok' }, false],
  ['the same files', { body: null, attachments: [{ kind: 'image', assetId: 'a', name: 'a.jpg' }] }, true],
  ['an answer to another message', { replyToId: 'other' }, false],
  ['a reminder', { createdAt: '2026-12-27T12:05:00Z' }, false],
])('said once more: %s', (_, more, isSame) => {
  const again = { ...first, createdAt: '2026-12-27T12:00:30Z', ...more };
  expect(isSameTry(again, first)).toBe(isSame);
});
