import { newsWaits } from './quietHours';

test.each([
  ['late in the evening, about the class at six', '2027-01-11T22:30', '2027-01-12T06:00', true],
  ['after midnight, about the same class', '2027-01-12T00:30', '2027-01-12T06:00', true],
  ['late in the evening, about the class in the afternoon', '2027-01-11T22:30', '2027-01-12T16:00', false],
  ['in the evening, before phones are quiet', '2027-01-11T21:30', '2027-01-12T06:00', false],
  ['at night, about what has begun', '2027-01-11T22:30', '2027-01-11T22:00', false],
])('news %s', (_, now, startsAt, waits) => {
  expect(newsWaits(`${startsAt}:00+05:30`, Date.parse(`${now}:00+05:30`))).toBe(waits);
});
