/*
 * Checks the parts around the link editor: names for a page's address, the order after a drag, the
 * comparing and merging of link lists, and the words of a block. The link tests go through rows as
 * an editor does, from stored links to rows and back by linksOf, so they also show that opening a
 * page changes nothing.
 */
import type { ProfileLink } from '@/contract/profile';
import { en } from '@/strings/en';

import { blockWords } from './blockWords';
import { handleCandidates } from './handleCandidates';
import { linksOf, linksOnTopOf, sameLinks } from './linkList';
import { linkKindOf } from './LinkMark';
import { emptyRow, rowFromLink } from './linkRows';
import { dragTarget, moved } from './reorder';

// The seed is fixed, so the digits are too: 0.5 ends in 50 and 500. A name without Latin letters
// falls back to "fan", and the longest one is cut at 30 characters.
test.each([
  ['Leela D’Souza', 0.5, ['leeladsouza', 'leela.d.souza', 'leeladsouza50', 'leeladsouza500']],
  ['रमेश', 0.0042, ['fan0042', 'fan00420']],
  ['Zoë', 0.5, ['zoe', 'zoe50', 'zoe500']],
  ['Venkatanarasimharajuvaripeta Rao', 0, expect.arrayContaining(['venkatanarasimharajuvaripeta.r'])],
])('%s may be called %j', (name, seed, handles) => expect(handleCandidates(name, seed)).toEqual(handles));

// Rows are 60 high. From place 2, -30 gives 1.5, which rounds up to 2, so nothing moves; -90 gives
// 0.5, which rounds to 1.
test.each([
  ['down by 1.5 rows', 0, 90, 'BCA'],
  ['up by half a row', 2, -30, null],
  ['up by 1.5 rows', 2, -90, 'ACB'],
  ['far past the end', 0, 900, 'BCA'],
  ['far past the start', 1, -900, 'BAC'],
])('a row dragged %s', (_, from, dy, order) =>
  expect(moved([...'ABC'], from, dragTarget(from, dy, 60, 3))?.join('') ?? null).toBe(order),
);

const stored: ProfileLink[] = [
  { kind: 'instagram', label: 'Sunday runs', url: 'https://instagram.com/meera.runs', description: null },
  { kind: 'website', label: 'Maps', url: 'http://old.example/maps', description: 'Routes' },
];

test('links that nobody changed are not sent again; an empty row is no change', () => {
  // The empty row at the end must drop out in linksOf, or merely opening a new row would count as
  // a change.
  const rows = [...stored.map(rowFromLink), emptyRow('youtube')];
  const names = en.links.channelNames;
  expect(sameLinks(linksOf(rows, names), stored)).toBe(true);
  // The same links in another order are a change.
  expect(sameLinks(linksOf(moved(rows, 0, 1)!, names), stored)).toBe(false);
  expect(linkKindOf({ kind: 'other', url: 'https://youtu.be/x' })).toBe('youtube');
});

test('links that another phone added or removed meanwhile are kept as it left them', () => {
  const link = (name: string, label = name): ProfileLink => ({
    kind: 'website',
    label,
    url: `https://${name}.example`,
    description: null,
  });
  // Wrapped in a function, since map would otherwise pass the index as the label.
  const opened = ['a', 'b', 'c'].map((name) => link(name));
  // Here "a" was renamed, "b" removed and "new" added; there "c" went and "other" came.
  const typed = [link('new'), link('a', 'Shop'), link('c')];
  const now = [link('a'), link('b'), link('other')];
  expect(linksOnTopOf(now, { opened, typed })).toEqual([link('new'), link('a', 'Shop'), link('other')]);
});

test('the line of what is put forward names its price once', () => {
  const featured = { id: 'a', title: 'Plan', subtitle: '₹499 · 5 weeks', priceLabel: '₹499' };
  const page = { communities: [], bookingTypes: [], links: stored };
  const metaOf = (subtitle: string) =>
    blockWords(en, 'featured', {
      ...page,
      featured: { ...featured, subtitle, imageUrl: null, webPath: '/a' },
    }).meta;
  // The price is put in front only where the subtitle lacks it.
  expect([metaOf('₹499 · 5 weeks'), metaOf('5 weeks')]).toEqual(['₹499 · 5 weeks', '₹499 · 5 weeks']);
  expect(blockWords(en, 'links', page).meta).toBe('Sunday runs, Maps');
});
