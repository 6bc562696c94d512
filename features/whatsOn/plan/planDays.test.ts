/*
 * Holds planDays to the phone's own day: at noon, a 21:30 start sent under tomorrow must move to
 * today.
 */
import { planDays } from './planDays';

test('what is tomorrow in India, but today on this phone, stands under today', () => {
  const [noon, tonight] = [new Date(2027, 2, 14, 12), new Date(2027, 2, 14, 21, 30)];
  const items = [{ startsAt: tonight.toISOString() }];
  const days = planDays([{ key: 'tomorrow', total: 1, items }], noon.getTime());
  expect([...days.keys()]).toEqual(['today']);
});
