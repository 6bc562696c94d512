/*
 * Checks the order of the alternatives, what is left out of them, and that a missing page gives an
 * empty list.
 */
import { publicAlternatives } from './publicAlternatives';

const call = (id: string) => ({ id, title: id, pricePaise: 100, durationMinutes: 30 });
const group = (id: string, price: { pricePaise: number } | null) => ({
  id,
  name: id,
  type: 'public' as const,
  joinMode: 'open' as const,
  price,
});

test('calls, courses and paid groups stand in for what is gone', () => {
  const page = {
    bookingTypes: [call('call 1'), call('call 2')],
    courses: [{ id: 'gone', title: 'gone', pricePaise: 0 }],
    groups: [group('free', null), group('paid', { pricePaise: 900 })],
  };
  // Of five entries, the course 'gone' is excluded by id and the group 'free' for its null price,
  // which leaves exactly the default limit of three.
  expect(publicAlternatives(page, 'gone').map(({ id }) => id)).toEqual(['call 1', 'call 2', 'paid']);
  expect(publicAlternatives(undefined, 'gone')).toEqual([]);
});
