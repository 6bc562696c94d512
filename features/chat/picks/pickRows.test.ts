import type { MemberPickList } from '@/contract/picks';
import { stringsFor } from '@/strings/stringsFor';

import { pickRows } from './pickRows';

test('rows name their kind, and a price only where there is one', () => {
  const list = {
    comparisons: [{ id: 'c', question: 'Which shoe?', totalVotes: 1 }],
    deals: [{ id: 'd', title: 'Bottle', pricePaise: 0 }],
    picks: [{ id: 'p', title: 'Socks', pricePaise: 29900 }],
  } as MemberPickList;
  expect(pickRows(list, stringsFor('en')).map(({ id, meta }) => [id, meta])).toEqual([
    ['c', 'Which one? · 1 vote'],
    ['d', 'Deal'],
    ['p', 'Pick · ₹299'],
  ]);
});
