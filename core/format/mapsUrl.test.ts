/*
 * Checks the map link for each platform, with a name whose blanks and ampersand must be escaped.
 */
import { mapsUrl } from './mapsUrl';

test.each([
  ['android', 'geo:0,0?q=Tea%20%26%20Co'],
  ['ios', 'maps://?q=Tea%20%26%20Co'],
  ['web', 'https://www.google.com/maps/search/?api=1&query=Tea%20%26%20Co'],
])('a place on %s', (platform, url) => {
  expect(mapsUrl('Tea & Co', platform)).toBe(url);
});
