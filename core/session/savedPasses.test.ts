import { storage } from '@/device/storage/storage';

import {
  clearSavedPasses,
  loadSavedPasses,
  savedPassesNow,
  savePasses,
  soonPasses,
  whichDay,
} from './savedPasses';

const DAY = 24 * 3_600_000;
const NIGHT = new Date(2026, 0, 31, 23, 30).getTime();
const pass = (id: string, from: number, to = from + 3_600_000) => ({
  id,
  startsAt: new Date(from).toISOString(),
  endsAt: new Date(to).toISOString(),
});
const idsOf = (passes: { id: string }[]) => passes.map(({ id }) => id);

test('the door list shows today and tomorrow by this phone’s calendar, what has begun first', () => {
  const passes = [
    pass('after midnight', NIGHT + DAY / 24),
    pass('in two days', NIGHT + DAY + DAY / 24),
    pass('over', NIGHT - DAY, NIGHT),
    pass('since yesterday', NIGHT - DAY, NIGHT + DAY),
    { id: 'broken', startsAt: '?', endsAt: '?' },
  ];
  const soon = soonPasses(passes, NIGHT);
  expect(idsOf(soon)).toEqual(['since yesterday', 'after midnight']);
  expect(soon.map((each) => whichDay(each, NIGHT))).toEqual(['today', 'tomorrow']);
});

test('two weeks of passes are kept, for their account only', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(NIGHT);
  expect(savedPassesNow('a')).toBeUndefined();
  await savePasses('a', [
    pass('last', NIGHT + 14 * DAY - 1),
    pass('late', NIGHT + 14 * DAY),
    pass('over', 0),
  ]);
  expect(idsOf(await loadSavedPasses('a'))).toEqual(['last']);
  expect(await loadSavedPasses('b')).toEqual([]);
  expect(await storage.get('zelmora.passes.v1')).toContain('"accountId":"a"');
  await clearSavedPasses();
  expect(await loadSavedPasses('a')).toEqual([]);
});
