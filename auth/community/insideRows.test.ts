import { stringsFor } from '@/strings/stringsFor';

import { insideRows } from './insideRows';

test('whoever opens an invite reads which groups ask before one joins', () => {
  const group = { type: 'public', price: null, membersCanPost: true } as const;
  const groups = [
    { ...group, id: 'closed', name: 'Quiet room', joinMode: 'approval' as const },
    { ...group, id: 'all', name: 'Everyone', joinMode: 'open' as const },
  ];
  const rows = insideRows({ groups, courses: [] }, 'Asha', stringsFor('en'));
  expect(rows.map(({ meta }) => meta)).toEqual(['Ask to join', 'Everyone chats']);
});
