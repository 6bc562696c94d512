import type { Program } from '@/contract/programs';
import type { TestSeries } from '@/contract/tests';
import { en } from '@/strings/en';

import type { BuySection } from './BuySection';
import { arrangeOverview } from './dress/arrangeOverview';
import { closingWord, stayLine } from './dress/datedBuilders';
import { tests } from './dress/learnBuilders';
import { currentLesson } from './dress/lessonsDone';
import { NICHE_BUILDERS } from './dress/nicheBuilders';
import { productLine } from './dress/productLine';
import { withOwnPlaces } from './ownPlaces';
import { shopRows, splitShop } from './shopRows';

const nothing = () => undefined;
const strings = en;
const nav = { product: nothing, warmProduct: nothing, ask: jest.fn(), catalogue: nothing };
const member = { creator: false, niche: null, strings };

const product = (id: string, stock: number | null = null, mrpPaise: number | null = null) => ({
  id,
  kind: 'physical' as const,
  name: id,
  pricePaise: 49_900,
  mrpPaise,
  stock,
  imageKeys: [],
});

const section = (key: BuySection['key'], ...rowKeys: string[]): BuySection => ({
  key,
  label: key,
  icon: 'bag',
  tone: 'teal',
  line: '',
  rows: shopRows(
    rowKeys.map((id) => product(id)),
    member,
    nav,
  ),
  empty: false,
  open: nothing,
});

const keysOf = (list: readonly { key: string }[] = []) => list.map(({ key }) => key).join(' ');

test('members read the stock and a real saving; the creator reads neither', () => {
  const bought = { ...product('e'), kind: 'digital' as const, owned: true };
  const products = [product('a', 0, 49_900), product('b', 5, 59_900), product('c', 6), product('d'), bought];
  const said = (creator: boolean) =>
    shopRows(products, { ...member, creator }, nav).map((row) => [row.product?.stock, row.was, row.verb]);
  expect(said(false)).toEqual([
    ['Sold out', null, 'Add'],
    ['Only 5 left', '₹599', 'Add'],
    ['6 left', null, 'Add'],
    [null, null, 'Add'],
    ['Yours', null, 'Open'],
  ]);
  expect(said(true)).toEqual(products.map(() => [null, null, '']));
});

test.each([
  ['parenting_kids', ' Printables ', '', 'Nothing on sale yet'],
  ['lifestyle_fashion', 'PRESETS', 'looks', 'Pieces to wear and keep'],
] as const)('a %s shop that holds only its second category', (niche, category, firstRows, firstLine) => {
  const go = jest.fn();
  const split = {
    ...member,
    niche,
    products: [{ id: 'a', category }],
    leadRows: section('picks', 'looks').rows,
    go,
  };
  const [first, second] = splitShop(section('shop', 'a'), split);
  expect([keysOf(first?.rows), first?.line, keysOf(second?.rows)]).toEqual([firstRows, firstLine, 'a']);
  first?.open();
  second?.open();
  expect(go.mock.calls.flat()).toEqual(['market?place=first', 'shop-place']);
});

describe('own places', () => {
  const type = (id: string, archivedAt: string | null = null) => ({
    id,
    title: id,
    description: null,
    pricePaise: 10_000,
    dueHours: 48,
    archivedAt,
  });
  const placed = (creator: boolean) =>
    withOwnPlaces(
      [section('learn'), section('shop')],
      { hubOrder: ['courses', 'certificates', 'reports'] },
      {
        creator,
        strings,
        nav,
        openConsult: nothing,
        reportTypes: [type('a'), type('old', 'then'), type('b')],
      },
    );

  test('stand behind their neighbour, certificates before reports', () => {
    expect(keysOf(placed(false))).toBe('learn certificates reports shop');
  });

  test('let members order each report on sale, and the creator set one up', () => {
    const rows = placed(false)[2]?.rows;
    expect(keysOf(rows)).toBe('report:a report:b');
    rows?.[1]?.onPress();
    expect(nav.ask).toHaveBeenCalledWith(nothing, 'b');
    expect(placed(true)[2]?.rows.map(({ title }) => title)).toEqual(['Set up a report']);
  });
});

test.each([
  ['01T06:00', '01T20:00', '1 day · Free', 'Free'],
  ['01T06:00', '03T18:00', '3 days · Free', '2 nights · Free'],
  ['14T22:00', '16T08:00', '3 days · Free', '2 nights · Free'],
])('a stay from %s to %s counts India’s calendar days', (from, to, trip, retreat) => {
  const stay = { startsAt: `2026-03-${from}:00+05:30`, endsAt: `2026-03-${to}:00+05:30`, fromPricePaise: 0 };
  expect([stayLine(stay, 'travel', strings), stayLine(stay, 'wellness', strings)]).toEqual([trip, retreat]);
});

test.each([
  [0, 3, 1],
  [(1 / 3) * 100, 3, 2],
  [33, 3, 1],
  [29, 100, 30],
  [100, 3, 3],
])('at %d per cent of %i lessons one is on lesson %i', (progressPercent, lessonCount, lesson) => {
  expect(currentLesson({ progressPercent, lessonCount })).toBe(lesson);
});

test.each([
  [-1, 'Closes today'],
  [30, 'Closes tomorrow'],
  [50, 'Closes on 3 Mar'],
])('a deal that ends in %i hours: %s', (hours, words) => {
  const now = Date.parse('2026-03-01T10:00:00+05:30');
  expect(closingWord(new Date(now + hours * 3_600_000).toISOString(), now, strings)).toBe(words);
});

test('a shop-led niche shows its first consult among the goods, and its courses last', () => {
  const given = [
    section('learn', 'c'),
    section('consult', 'x', 'y'),
    section('one', 'o'),
    section('shop', 'a', 'b', 'd'),
  ];
  const arranged = arrangeOverview(
    given,
    'lifestyle_fashion',
    { icons: {}, order: ['shop'], shopLed: true },
    strings,
  );
  expect(keysOf(arranged)).toBe('shop consult one learn');
  expect([keysOf(arranged[0]?.allRows), arranged[1]?.offAll]).toEqual(['a b x d', true]);
});

test('a business product keeps a first line that is already a list of facts', () => {
  const facts = { sizeRange: null, material: null, care: null, format: 'PDF', kindWord: null, usage: null };
  const line = (description: string) =>
    productLine(strings, 'business', { kind: 'digital', description, shipping: null, facts });
  expect(line('12 sheets · editable\nMore')).toBe('12 sheets · editable');
  expect(line('Sheets')).toBe(en.nicheB.nicheShop.digitalLine('PDF'));
});

test('who follows two routines and has bought a third finds them all', () => {
  const routine = (id: string, myProgress: object | null, more: Partial<Program> = {}) =>
    ({ id, title: id, kind: 'practice', productId: null, locked: false, myProgress, ...more }) as Program;
  const programs = [
    routine('skin', {}),
    routine('hair', {}),
    routine('over', { completedAt: '2026-07-01' }),
    routine('free', null, { kind: 'meal' }),
    routine('bought', null, { productId: 'p' }),
    routine('stopped', { stoppedAt: '2026-07-01' }, { productId: 'r' }),
    routine('refunded', { stoppedAt: '2026-07-01' }, { productId: 's', locked: true }),
    routine('on-sale', null, { productId: 'q', locked: true }),
  ];
  const given = { niche: 'beauty', programs, strings } as never;
  const [shown] = [NICHE_BUILDERS.beauty!.programs!(section('programs'), given)].flat();
  expect(keysOf(shown?.rows)).toBe('skin hair bought stopped free');
});

test('a bought series of tests stands before those on offer, though they have more tests', () => {
  const series = (productId: string, testCount: number, locked: boolean) =>
    ({ productId, name: productId, testCount, locked }) as TestSeries;
  const given = { series: [series('a', 30, true), series('bought', 10, false)], strings } as never;
  const [shown] = [tests(section('tests'), given)].flat();
  expect(keysOf(shown?.rows)).toBe('bought a');
});
