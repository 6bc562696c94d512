/*
 * Compares the whole Hindi table with the English one. Both are flattened into maps from a dotted
 * path to a leaf, and the tests then check paths, kinds, lengths, leftover English and spelling.
 * Each test collects the offending entries and expects none, so a failure lists them all at once.
 */
import { en } from './en';
import { hi } from './hi';

type Entry = [path: string, leaf: unknown];

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * {a: {b: 'x'}} gives the path "a.b" with the leaf "x". The entry sits in an extra array because
 * `flatMap` removes one level. An empty table yields no entry.
 */
const leavesOf = (table: object, path = ''): Entry[] =>
  Object.entries(table).flatMap(([key, value]) =>
    isRecord(value) ? leavesOf(value, `${path}${key}.`) : [[`${path}${key}`, value] as Entry],
  );

const english = new Map(leavesOf(en));
const hindi = new Map(leavesOf(hi));
/**
 * A function yields no texts, so what it returns is not searched.
 */
const textsOf = (leaf: unknown) => (typeof leaf === 'string' ? [leaf] : Array.isArray(leaf) ? leaf : []);

/** Latin words that Hindi keeps: names, short forms, addresses and what a phone calls its own things. */
const KEPT =
  /zelmora|WhatsApp|Instagram|LinkedIn|YouTube|Telegram|Facebook|Threads|Pinterest|Snapchat|Google|Calendar|Sheets|Play|Wallet|Shiprocket|Chrome|Safari|Zoom|Meet|English|Hinglish|SEBI|RIA|FSSAI|GSTIN|IFSC|UPI|PAN|DIY|SMS|Settings|Permissions|Camera|Member|Group|Paid till|JPG|PNG|WebP|https|\S+\.com\S*|cups|minutes|hi-IN/g;

test('Hindi covers every text and adds none', () => {
  expect([...english.keys()].filter((path) => !hindi.has(path))).toEqual([]);
  expect([...hindi.keys()].filter((path) => !english.has(path))).toEqual([]);
});

test('Hindi leaves have the kind and the length of the English ones', () => {
  const odd = [...hindi].filter(([path, leaf]) => {
    const twin = english.get(path);
    return typeof leaf !== typeof twin || textsOf(leaf).length !== textsOf(twin).length;
  });
  expect(odd).toEqual([]);
});

test('no text is left in English', () => {
  // Kept words are cut out first; then three small Latin letters in a row count as English. Short
  // forms in capitals such as "CV" pass without being listed.
  const left = [...hindi].flatMap(([path, leaf]) =>
    textsOf(leaf)
      .filter((text) => typeof text === 'string' && /[a-z]{3}/.test(text.replace(KEPT, '')))
      .map((text) => [path, text]),
  );
  expect(left).toEqual([]);
});

test('Hindi letters are written in one way, and places to fill are kept', () => {
  // Sorting lets Hindi change the order: "{1} {0}" and "{0} {1}" both give "{0}{1}". A dropped or
  // repeated place still shows.
  const places = (text: unknown) =>
    String(text)
      .match(/\{\d\}/g)
      ?.toSorted()
      .join('') ?? '';
  // This range holds letters with the dot built in. Only a letter followed by a separate dot
  // passes, because the two look alike but do not compare equal.
  const odd = [...hindi].filter(
    ([path, leaf]) =>
      textsOf(leaf).some((text) => /[\u0958-\u095f]/.test(String(text))) ||
      (typeof leaf === 'string' && places(leaf) !== places(english.get(path))),
  );
  expect(odd).toEqual([]);
});
