import { addressReady, cleanAddress, EMPTY_ADDRESS } from './address';

const home = { name: 'Al', line1: '1 A', city: 'Goa', state: 'GA', pincode: '403001' };

test.each([
  [{ pincode: ' 403001 ' }, true],
  [{ pincode: '003001' }, false],
  [{ pincode: '4030011' }, false],
  [{ name: 'A ' }, false],
  [{ line1: '1A' }, false],
])('an address with %j is ready: %s', (own, ready) => {
  expect(addressReady({ ...home, ...own })).toBe(ready);
});

test('empty optional lines are not sent', () => {
  expect(cleanAddress({ ...EMPTY_ADDRESS, ...home, city: ' Goa ', line2: '  ' })).toStrictEqual(home);
});
