import { countryList, countryMatches } from './countries';
import { formatPhone, maskPhone, splitPhone, toE164, typePhone } from './phoneNumbers';

test.each([
  ['098100 00002', 'IN', { country: 'IN', national: '98100 00002' }],
  ['98100000029', 'IN', { country: 'IN', national: '98100 00002' }],
  ['91 98100 00002', 'IN', { country: 'IN', national: '98100 00002' }],
  ['91981 000002', 'IN', { country: 'IN', national: '91981 00000' }],
  ['+91 98100-00002', 'AE', { country: 'IN', national: '98100 00002' }],
  ['+971501234567', 'IN', { country: 'AE', national: '50 123 4567' }],
  ['+9', 'IN', { country: 'IN', national: '9' }],
  ['1234567890123456', 'DE', { country: 'DE', national: '123456789012345' }],
  ['abc', 'IN', { country: 'IN', national: '' }],
])('%s typed for %s', (text, country, parts) => {
  const typed = typePhone(text, country);
  expect({
    ...typed,
    national: country === 'DE' ? typed.national.replace(/\D/g, '') : typed.national,
  }).toEqual(parts);
});

test('a number is sent whole, and marked when it cannot exist', () => {
  expect(toE164({ country: 'IN', national: '98100 00002' })).toEqual({ phone: '+919810000002', valid: true });
  expect(toE164({ country: 'IN', national: '98100' })).toEqual({ phone: '+9198100', valid: false });
  // The plans of the library do not know this series yet.
  expect(toE164(typePhone('7312012345', 'IN'))).toEqual({ phone: '+917312012345', valid: true });
  expect(toE164(typePhone('2312012345', 'IN')).valid).toBe(false);
  expect(toE164(splitPhone('+971501234567'))).toEqual({ phone: '+971501234567', valid: true });
});

test('stored numbers are shown whole or masked', () => {
  expect([formatPhone('9810000002'), formatPhone('odd'), formatPhone(null)]).toEqual([
    '+91 98100 00002',
    'odd',
    '',
  ]);
  expect([maskPhone('9810000002'), maskPhone('+971501234567')]).toEqual([
    '+91 98••• ••002',
    '+971 50••• ••567',
  ]);
  expect(splitPhone('+91  123')).toEqual({ country: 'IN', national: '123' });
});

test.each([
  ['+971', 'AE'],
  ['in', 'IN'],
  ['भारत', 'IN'],
  ['Emirates', 'AE'],
])('%s finds %s in the Hindi list', (query, code) => {
  const list = countryList('hi');
  expect(list[0]).toMatchObject({ code: 'IN', dial: '91', name: 'भारत', flag: '🇮🇳' });
  expect(list.filter((entry) => countryMatches(entry, query)).map((entry) => entry.code)).toContain(code);
});
