import { readFileSync } from 'node:fs';

interface Shot {
  v?: number;
  path: string;
  account: string | null;
  at: number;
  w: number;
  dark: boolean;
  html?: string;
}

/** The rule stands in the page itself, which shows the picture before any other script is there. */
const [, script] = /<script id="home-shot">([\s\S]+?)<\/script>/.exec(
  readFileSync('public/index.html', 'utf8'),
)!;
const rules = script!.slice(0, script!.indexOf('function answerOf'));
// eslint-disable-next-line no-new-func
const shotUsable = new Function(`${rules}; return shotUsable;`)() as (stored: Shot, current: Shot) => boolean;

const HOUR = 3_600_000;
const now = { path: '/', account: 'asha', at: 100 * HOUR, w: 390, dark: false };
const stored = { ...now, v: 2, at: 77 * HOUR, html: '<p>' };

test.each<[string, Partial<Shot>, boolean]>([
  ['of the same home yesterday', { w: 388 }, true],
  ['of another person', { account: 'ravi' }, false],
  ['of nobody', { account: null }, false],
  ['of another page', { path: '/me' }, false],
  ['a day and a moment old', { at: now.at - 24 * HOUR - 1 }, false],
  ['from the future', { at: now.at + 1 }, false],
  ['in a wider window', { w: 393 }, false],
  ['in other colours', { dark: true }, false],
  ['of an older form', { v: 1 }, false],
  ['without content', { html: '' }, false],
])('a picture %s', (_, change, usable) => {
  expect(shotUsable({ ...stored, ...change }, now)).toBe(usable);
});
