/*
 * Pins how turn, status and delivery become one word, which parts the meta line shows, and what a
 * request is called. The row helper fills in a whole request, so each case names only the fields
 * it is about.
 */
import type { MyWorkRow } from '@/contract/workRequests';
import { stringsFor } from '@/strings/stringsFor';

import { metaOf, titleOf, wordOf } from './workWord';

const strings = stringsFor('en');
const row = (own: Partial<MyWorkRow>): MyWorkRow => ({
  id: 'r',
  communityId: 'c',
  communityName: 'Riverside',
  creatorName: 'Meera',
  status: 'requested',
  yourTurn: false,
  delivery: 'file',
  pricePaise: null,
  styleName: null,
  requestTitle: null,
  brief: '',
  neededBy: null,
  ...own,
});

// The first case shows the turn outranking the status: proof_sent alone would give 'making'.
test.each<[Partial<MyWorkRow>, string]>([
  [{ status: 'proof_sent', yourTurn: true }, 'needs'],
  [{ status: 'delivered' }, 'needs'],
  [{ status: 'delivered', delivery: 'parcel' }, 'shipped'],
  [{ status: 'declined' }, 'closed'],
])('%o has the word "%s"', (own, word) => {
  expect(wordOf(row(own))).toBe(word);
});

// Amounts are in paise, so 120_000 reads ₹1,200. In the second case 'accepted' drops the day and
// the scope drops the community.
test('the day it is needed by counts only while it can still be met', () => {
  const own = { pricePaise: 120_000, neededBy: '2020-09-05' };
  expect(metaOf(strings, row({ ...own, status: 'quoted' }), false)).toBe(
    'Price: ₹1,200 · Riverside · needed by 5 Sep 2020',
  );
  expect(metaOf(strings, row({ ...own, status: 'accepted', refundedPaise: 20_000 }), true)).toBe(
    '₹1,200 · ₹200 refunded',
  );
});

test('without a name a request is called by how it begins', () => {
  expect(titleOf(row({ brief: '\n A plan\nfor two', styleName: 'Plan' }))).toBe('A plan');
  expect(titleOf(row({ brief: '  ', styleName: null }))).toBe('  ');
});
