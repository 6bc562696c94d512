/*
 * Checks how one itinerary line splits into a day label, a title and a meta text, including lines
 * that begin with a number that is not a day's.
 */
import { readDayLine } from './itinerary';

test.each([
  ['Day 3-4: Summit push — start at dawn', '3–4', 'Summit push', 'start at dawn'],
  ['Arrival: check in by noon', '1', 'Arrival', 'check in by noon'],
  ['2) Rest day', '2', 'Rest day', ''],
  ['day1:Hike', '1', 'Hike', ''],
  ['Day 2 – 3 · Trek', '2 – 3', 'Trek', ''],
  ['Museum visit at 10:30', '1', 'Museum visit at 10:30', ''],
  ['5.5 km to the fort', '1', '5.5 km to the fort', ''],
  ['— rest', '1', '— rest', ''],
])('reads "%s"', (line, label, title, meta) => {
  // Position 0 is passed for each row, so a line without a day number gets the label "1".
  expect(readDayLine(line, 0)).toEqual({ label, title, meta });
});
