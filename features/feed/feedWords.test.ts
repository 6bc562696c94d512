/*
 * Checks the words that the feed puts on a market note, with its end when it has one, and on a
 * plain text post.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import { samplePost } from '@/features/gallery/samplePosts';
import { en } from '@/strings/en';

import { feedWords } from './feedWords';

test.each<[string, Partial<GroupMessage>]>([
  ['Nifty\nSell now', { expiresAt: '2999-01-01T00:00:00Z' }],
  ['Nifty · Closed\nSell now', { expiresAt: '2026-01-01T00:00:00Z' }],
  [
    'Nifty · Stop loss hit\nSell now',
    { payload: { title: 'Nifty', state: 'closed', outcome: { result: 'stop_hit' } } },
  ],
  ['Nifty · Closed', { body: null, payload: { title: 'Nifty', state: 'closed' } }],
  ['Sell now', { kind: 'text' }],
])('the Feed says "%s"', (words, more) => {
  // The row's fields are spread last, so they can replace the kind, the whole payload or the body
  // "Sell now".
  const note = { kind: 'market_note', payload: { title: 'Nifty' }, ...more } as const;
  expect(feedWords(samplePost('creator', 'Sell now', note), en)).toBe(words);
});
