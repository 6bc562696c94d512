import { handleFrom } from './handleFrom';

test.each([
  ['Café Crème 24', 'cafecreme24'],
  ['संडे स्केचर्स', 'sandeskechars'],
  ['गणित की पाठशाला २', 'ganitkipathashala2'],
  ['पढ़ाई Club', 'padhaiclub'],
  ['தமிழ்', ''],
])('%s suggests the address "%s"', (name, handle) => {
  expect(handleFrom(name)).toBe(handle);
});
