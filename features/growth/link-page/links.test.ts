/*
 * Checks how text becomes a link, and how a stored link becomes an editable row again. An address
 * gives a kind, a typed or pasted text gives an address or a reason, and a stored link gives a
 * row. Pasting is followed all the way round, through typedInto, urlOfRow and rowFromLink, so that
 * a link opened and saved again still leads to the same place.
 */
import { cleanPhone, quickLink, titleFromAddress } from './linkAddress';
import { kindFromUrl } from './linkKinds';
import { emptyRow, labelOfRow, prefixOf, rowFromLink, rowProblem, typedInto, urlOfRow } from './linkRows';

// A network is known by its host, in any letter case and on a country's domain. The name has to
// stand by itself: "notinstagram.com" is an ordinary website, and a word without a dot is no
// address at all.
test.each([
  ['https://WWW.Instagram.com/a', 'instagram'],
  ['youtu.be/x', 'youtube'],
  ['in.pinterest.com/x', 'pinterest'],
  ['pinterest.co.uk/x', 'pinterest'],
  ['notinstagram.com', 'website'],
  ['word', 'other'],
])('%s is %s', (address, kind) => expect(kindFromUrl(address)).toBe(kind));

// "+65 9123 4567" also has ten digits, 6591234567, so digits alone would let it pass for a number
// behind +91. The plus sign makes typedInto hand the whole text to cleanPhone, and the result is
// still refused.
test.each([
  ['whatsapp', '+91 98100 00002', 'https://wa.me/919810000002'],
  ['whatsapp', '09810000002', 'https://wa.me/919810000002'],
  ['whatsapp', '981000000', 'phone'],
  ['whatsapp', '449810000002', 'phone'],
  ['whatsapp', 'https://wa.me/+919810000002', 'https://wa.me/919810000002'],
  ['whatsapp', typedInto(emptyRow('whatsapp'), '+65 9123 4567').value, 'phone'],
  ['whatsapp', 'https://wa.me/6591234567', 'phone'],
  ['instagram', '@meera.runs', 'https://instagram.com/meera.runs'],
  ['instagram', 'instagram.com/meera.runs?igsh=1', 'https://instagram.com/meera.runs'],
  ['instagram', 'a'.repeat(31), 'username'],
  ['linkedin', 'https://in.linkedin.com/in/meera-j/', 'https://linkedin.com/in/meera-j'],
  ['website', 'youtube.com/@meera', 'https://youtube.com/@meera'],
  ['website', 'nodot', 'url'],
  ['website', 'a.b', 'url'],
  ['website', 'javascript://a.in/%0aalert(1)', 'url'],
  ['website', 'http://a.in:8080/x', 'http://a.in:8080/x'],
  ['website', '   ', 'empty'],
] as const)('%s from "%s" gives %s', (kind, text, result) => {
  const check = quickLink(kind, text);
  // The last column holds the address for a text that is taken, and the reason for one that is
  // not.
  expect(check.ok ? check.url : check.reason).toBe(result);
});

test.each([
  ['youtube', 'https://youtube.com/@meera', 'meera', false, 'https://youtube.com/@meera'],
  ['youtube', 'https://youtube.com/c/meera', 'youtube.com/c/meera', true, 'https://youtube.com/c/meera'],
  ['linkedin', 'https://in.linkedin.com/in/meera-j', 'meera-j', false, 'https://linkedin.com/in/meera-j'],
  ['instagram', 'https://instagram.com/p/xyz', 'instagram.com/p/xyz', true, 'https://instagram.com/p/xyz'],
  ['whatsapp', 'https://wa.me/919810000002', '9810000002', false, 'https://wa.me/919810000002'],
  ['website', 'http://old.in/maps', 'http://old.in/maps', true, 'http://old.in/maps'],
] as const)('a stored %s link %s opens as %s', (kind, url, value, free, back) => {
  const row = rowFromLink({ kind, url });
  expect([row.value, row.free, urlOfRow(row), rowProblem(row)]).toEqual([value, free, back, null]);
  expect(prefixOf(row)).toBe(free ? (value.startsWith('http:') ? '' : 'https://') : prefixOf(emptyRow(kind)));
});

test.each([
  ['instagram', 'meera.runs', 'https://instagram.com/meera.runs'],
  ['instagram', 'https://instagram.com/meera.runs?x=1', 'https://instagram.com/meera.runs'],
  ['youtube', 'https://youtu.be/dQw4w9WgXcQ?si=a', 'https://youtu.be/dQw4w9WgXcQ?si=a'],
  ['youtube', 'https://www.youtube.com/channel/UC1', 'https://www.youtube.com/channel/UC1'],
  ['facebook', 'https://www.facebook.com/share/1Ab/', 'https://www.facebook.com/share/1Ab/'],
  ['facebook', 'https://facebook.com/profile.php?id=7', 'https://facebook.com/profile.php?id=7'],
  ['telegram', 'https://t.me/joinchat/a1', 'https://t.me/joinchat/a1'],
  ['whatsapp', '+91 98100-00002', 'https://wa.me/919810000002'],
  ['whatsapp', 'https://chat.whatsapp.com/D12345678901', 'https://chat.whatsapp.com/D12345678901'],
] as const)('%s: what is pasted from there leads where it did: %s', (kind, typed, url) => {
  // typedInto answers only the value and `free`, so both are laid over the row that was there.
  const row = { ...emptyRow(kind), ...typedInto(emptyRow(kind), typed) };
  expect([urlOfRow(row), rowProblem(row)]).toEqual([url, null]);
  // Stored and opened again, it still does.
  expect(urlOfRow(rowFromLink({ kind, url }))).toBe(url);
  // Emptying the field also undoes `free`, or a name typed after a pasted address would be read as
  // an address.
  expect({ ...row, ...typedInto(row, '') }).toEqual(emptyRow(kind));
});

test('an empty row is no problem, and a short number stays short', () => {
  // Spaces alone count as empty, which is left out when saving and not reported.
  expect(rowProblem({ ...emptyRow('instagram'), value: '  ' })).toBeNull();
  // A number that is too short comes back unchanged, so that rowProblem can still find it short.
  expect(cleanPhone('12345')).toBe('12345');
});

test('a link without a name is called after its site or network', () => {
  expect(titleFromAddress('https://shop.meera.co.in/x')).toBe('Meera');
  expect(titleFromAddress('meera.store')).toBe('Store');
  expect(labelOfRow({ ...emptyRow('website'), value: 'meera.co.in' }, {})).toBe('Meera');
  expect(labelOfRow({ ...emptyRow('instagram'), value: 'm' }, { instagram: 'Instagram' })).toBe('Instagram');
});
