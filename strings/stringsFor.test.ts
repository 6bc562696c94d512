import { en } from './en';
import { hi } from './hi';
import { merge } from './merge';

/** A browser starts without Hindi; each test opens the page anew. */
function openPage() {
  let page!: typeof import('./stringsFor');
  jest.isolateModules(() => {
    jest.doMock('./english', () => ({ en, layOver: merge }));
    page = require('./stringsFor');
  });
  return page;
}

const mockLoads = { first: jest.fn(), full: jest.fn() };
jest.mock('./hindiProvider', () => ({
  hiNow: null,
  loadHiFirst: () => mockLoads.first(),
  loadHi: () => mockLoads.full(),
}));

const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const first = { common: { back: 'पहले' } };

beforeEach(() => {
  mockLoads.first.mockReset().mockResolvedValue(first);
  mockLoads.full.mockReset().mockImplementation(() => new Promise((come) => setTimeout(come, 0, hi)));
});

test('English readers never load Hindi', async () => {
  const page = openPage();
  for (const locale of [undefined, 'en', 'en-IN', 'HI', 'fr']) expect(page.stringsFor(locale)).toBe(en);
  await page.ensureLocale('en');
  expect(mockLoads.first).not.toHaveBeenCalled();
});

test('Hindi comes in two parts, each told once to whoever listens', async () => {
  const page = openPage();
  const told = jest.fn();
  page.subscribeLocaleTables(told);
  expect(page.stringsFor('hi')).toBe(en);
  await Promise.all([page.ensureLocale('hi'), page.ensureLocale('hi')]);
  expect(page.stringsFor('hi').common).toMatchObject({ back: 'पहले', cancel: en.common.cancel });
  expect(page.stringsFor('hi')).toBe(page.stringsFor('hi'));
  await settle();
  expect(page.stringsFor('hi').common.back).toBe(hi.common.back);
  expect([told.mock.calls.length, page.localeTablesReady()]).toEqual([2, 2]);
  expect([mockLoads.first.mock.calls.length, mockLoads.full.mock.calls.length]).toEqual([1, 1]);
});

test('what failed to load is tried again by the next one who asks', async () => {
  mockLoads.first.mockRejectedValueOnce(new Error('offline'));
  mockLoads.full.mockRejectedValueOnce(new Error('offline'));
  const page = openPage();
  await page.ensureLocale('hi');
  await settle();
  expect(page.stringsFor('hi')).toBe(en);
  await page.ensureLocale('hi');
  await settle();
  expect(page.stringsFor('hi').common.back).toBe(hi.common.back);
});

test('Hindi is laid over English leaf by leaf', () => {
  const say = () => 'x';
  const base = {
    text: 'a',
    empty: 'b',
    none: 'c',
    list: ['1', '2'],
    nested: { kept: 1, changed: 2 },
    say,
    kept: {},
  };
  const over = { empty: '', none: null, list: ['१'], nested: { changed: 3 }, say: { a: 1 }, more: say };
  const merged = merge(base, over);
  expect(merged).toEqual({
    text: 'a',
    empty: '',
    none: 'c',
    list: ['१'],
    nested: { kept: 1, changed: 3 },
    say: { a: 1 },
    kept: {},
    more: say,
  });
  expect([merged.kept === base.kept, base.nested.changed]).toEqual([true, 2]);
});
