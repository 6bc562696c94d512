/*
 * Pins the address suggested for Latin, Devanagari and mixed names, and the empty one that a Tamil
 * name gives.
 */
import { handleFrom } from './handleFrom';

test.each([
  ['Café Crème 24', 'cafecreme24'],
  ['संडे स्केचर्स', 'sandeskechars'],
  ['गणित की पाठशाला २', 'ganitkipathshala2'],
  ['कानपुर लखनऊ पटना', 'kanpurlakhnaupatna'],
  ['कमल बनारस राजस्थानी', 'kamalbanarasrajasthani'],
  ['पढ़ाई Club', 'padhaiclub'],
  ['தமிழ்', ''],
])('%s suggests the address "%s"', (name, handle) => {
  expect(handleFrom(name)).toBe(handle);
});
