/*
 * Checks which stops `routeStops` keeps, using a table of days and expected names.
 */
import { type PlanDay, routeStops } from './routeStops';

/**
 * The second stop is there to show that only a day's first stop counts.
 */
const daysAt = (...places: string[]) => places.map((place) => ({ stops: [place, 'Later that day'] }));

test.each<[string, PlanDay[], string[]]>([
  ['a place counts once, but its case counts', daysAt('Kaza', ' Kaza ', 'kaza'), ['Kaza', 'kaza']],
  ['a day without stops goes by its title', [{ stops: [], title: 'Rest' }, { stops: [] }], ['Rest']],
  ['a blank first stop gives nothing', [{ stops: [' ', 'Tabo'], title: 'Rest' }], []],
  ['five at most', daysAt('A', 'A', 'B', 'C', 'D', 'E', 'F'), ['A', 'B', 'C', 'D', 'E']],
])('%s', (_, days, stops) => expect(routeStops({ days })).toEqual(stops));
