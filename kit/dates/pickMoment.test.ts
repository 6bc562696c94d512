import { pendingPick } from '@/device/pictures/pickerRequests';

import { pickMoment } from './pickMoment';

test('late in the evening, too, something that ends on a day is there until its last minute', async () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 23, 10) });
  const picked = pickMoment('23:59', 'datetime');
  pendingPick()!.answer(new Date(2027, 0, 10));
  await Promise.resolve();
  await Promise.resolve();
  const { mode, start, answer } = pendingPick()!;
  expect([mode, start]).toEqual(['time', new Date(2027, 0, 10, 23, 59)]);
  answer(start);
  expect(await picked).toBe('2027-01-10 23:59');
  jest.useRealTimers();
});
