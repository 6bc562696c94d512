import { dayRange } from './dayRange';

beforeAll(() => jest.useFakeTimers({ now: new Date('2026-03-01T06:00:00Z') }));
afterAll(() => jest.useRealTimers());

test.each([
  ['2026-03-08T01:00:00Z', '2026-03-08T05:00:00Z', 'Sun 8 Mar'],
  ['2026-03-08T14:30:00Z', '2026-03-08T19:00:00Z', 'Sun 8 Mar'],
  ['2026-03-05T01:00:00Z', '2026-03-07T05:00:00Z', '5–7 Mar'],
  ['2026-09-30T01:00:00Z', '2026-10-02T05:00:00Z', '30 Sep – 2 Oct'],
  ['2027-04-05T01:00:00Z', '2027-04-07T05:00:00Z', '5–7 Apr 2027'],
])('%s to %s is %s', (start, end, text) => expect(dayRange(start, end)).toBe(text));
