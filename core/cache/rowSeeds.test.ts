/*
 * Checks the small store of what rows showed, with its limit and its blanks, and then how an event
 * is turned into such a seed. The store is shared by the whole module, so the first test empties
 * it at the end.
 */
import { clearRowSeeds, eventSeed, rowSeed, seedRow } from './rowSeeds';

test('the 40 rows opened last keep their seeds, however often an older one was read', () => {
  for (let id = 1; id <= 40; id += 1) seedRow('event', String(id), { title: `Event ${id}` });
  rowSeed('event', '2');
  // Seeding again moves event 1 to the newest end, while the read above moves nothing. Event 2 is
  // now the oldest, and the first course, as the 41st seed, pushes it out.
  seedRow('event', '1', { title: 'Event 1 again', host: { name: '' } });
  seedRow('course', '1', { title: 'Course', host: { name: 'Asha' } });
  seedRow('course', '2', { title: '  ' });
  expect(rowSeed('event', '1')).toEqual({ title: 'Event 1 again', image: null, line: null, host: null });
  expect(rowSeed('course', '1')?.host).toEqual({ name: 'Asha', photo: null });
  expect([rowSeed('event', '2'), rowSeed('course', '2'), rowSeed('event', '')]).toEqual([null, null, null]);
  clearRowSeeds();
  expect(rowSeed('event', '1')).toBeNull();
});

test('an event opens with its dates and place', () => {
  const year = new Date().getFullYear();
  const event = {
    kind: 'camp',
    title: 'Camp',
    startsAt: `${year}-03-05T19:05`,
    endsAt: `${year}-03-08T10:00`,
  };
  const imageOf = (key: string | null) => key && `/${key}`;
  expect(eventSeed({ ...event, coverKey: 'c', location: 'Pune' }, imageOf)).toMatchObject({
    image: '/c',
    line: '5–8 Mar, 7:05 pm · Pune',
  });
  // Without a place the line ends after the time, with no dot left hanging.
  expect(eventSeed({ ...event, endsAt: `${year}-04-02T10:00` }, imageOf)?.line).toBe(
    '5 Mar – 2 Apr, 7:05 pm',
  );
  expect(eventSeed({ ...event, kind: 'trip' }, imageOf)).toBeNull();
});
