/*
 * Checks the pure helpers behind a shared text: tags, scrubbing, days, the text for each target,
 * the place of the link and the addresses that open other apps. The cases run without a service or
 * a browser, and expect the English strings that come when no locale is given.
 */
import { scrubShareText, shareLine } from './scrubShareText';
import { shareAppUrl } from './shareAppUrl';
import { shareDay } from './shareDay';
import { shareHashtags } from './shareHashtags';
import { shareText } from './shareText';
import type { ShareTextTarget } from './ShareTextTarget';
import { linkParts, withShareLink } from './withShareLink';

const url = 'https://zelmora.app/riverside/event/run';

// Each row names the tags without the product's own. The two rows of a post have neither niche nor
// city, so they show the filling up to each target's least number.
test.each<[string, Parameters<typeof shareHashtags>[1], ShareTextTarget, string]>([
  ['event', { city: 'New Delhi', niche: 'fitness' }, 'instagram', 'events newdelhi fitness workout'],
  ['event', { city: 'New Delhi', niche: 'fitness' }, 'x', 'events'],
  ['event', { city: 'New Delhi', niche: 'fitness' }, 'linkedin', 'events newdelhi fitness workout'],
  ['event', { city: 'New Delhi', niche: 'fitness' }, 'whatsapp', ''],
  ['post', {}, 'linkedin', 'community creators'],
  ['post', {}, 'instagram', 'community creators onlinecommunity indiancreators'],
  ['course', { niche: 'trading_finance' }, 'instagram', 'onlinecourse stockmarket investing learning'],
  ['job', { job: { role: '', location: 'work from home' } }, 'linkedin', 'jobs hiring'],
  ['job', { job: { role: '', location: 'Navi Mumbai (Hybrid)' } }, 'linkedin', 'jobs hiring navimumbai'],
  ['event', { city: 'दिल्ली' }, 'x', 'events'],
])('the tags of a %s %j on %s', (kind, input, target, words) => {
  // The empty row for WhatsApp means no tags at all, not even the product's.
  const expected = words || target !== 'whatsapp' ? `${words} zelmora`.split(' ') : [];
  expect(shareHashtags(kind, input, target)).toEqual(expected.map((word) => `#${word}`));
});

test('numbers and handles of people stay behind', () => {
  expect(scrubShareText('call +91 98100-00002 or @meera.runs now')).toBe('call or now');
  // The "@" of an e-mail address follows a letter, while a handle needs a space or the start of
  // the text before it.
  expect(scrubShareText('write to hello@riverside.in')).toBe('write to hello@riverside.in');
  expect(shareLine(' Sunday run \n by the river, ₹ 499')).toBe('Sunday run by the river, Rs 499');
});

// The first is already 16 March in India, yet the written day counts. 30 February would roll over
// into March, so it gives null.
test.each([
  ['2026-03-15T20:00:00Z', 'Sun 15 Mar'],
  ['2026-02-30', null],
  ['soon', null],
])('%s is %s', (date, day) => {
  expect(shareDay(date)).toBe(day);
});

const run = {
  url,
  title: 'Sunday run',
  facts: ['Sun 15 Mar', '₹ 499'],
  community: 'Riverside',
  creator: 'Meera',
};

test.each<[ShareTextTarget, string]>([
  ['whatsapp', `Sunday run\nSun 15 Mar · Rs 499\n\nSee it on zelmora:\n${url}`],
  [
    'linkedin',
    `Sunday run\nSun 15 Mar · Rs 499\n\nFrom Riverside by Meera on zelmora\n${url}\n\n#events #meetup #zelmora`,
  ],
  ['x', `Sunday run\nSun 15 Mar · Rs 499\n${url}\n\n#events #zelmora`],
  [
    'instagram',
    `Sunday run\nSun 15 Mar · Rs 499\n\nLink: zelmora.app/riverside/event/run\n\n#events #meetup #community #creators #zelmora\nShared from zelmora`,
  ],
])('the text for %s', (target, text) => {
  expect(shareText('event', run, target)?.text).toBe(text);
});

test('a text that is too long loses its facts first, then the end of its title', () => {
  // Trimmed, the title has 279 letters. The 300 question marks make the link alone longer than the
  // limit, which shows that X's count leaves the link out.
  const input = { ...run, title: 'Run '.repeat(70), url: `${url}${'?'.repeat(300)}` };
  const { text, counted } = shareText('event', input, 'x')!;
  // Blank line and tags take 18, so 221 letters of the title and the "…" fill the 240 exactly.
  expect([...counted]).toHaveLength(240);
  expect(text).toContain(`…\n${input.url}`);
});

test('a job says its place and its last day; advice on money says what it is', () => {
  const job = { role: 'Coach', company: 'Riverside', location: 'Pune', lastDate: '2026-03-15' };
  // The empty title does not matter, since a job's headline is made from its role and company.
  expect(shareText('job', { url, title: '', job, call: 'Apply' }, 'more')?.text).toBe(
    `Coach at Riverside\nPune · last date Sun 15 Mar\n\nApply:\n${url}`,
  );
  const advice = shareText('post', { url, title: 'Gold', niche: 'trading_finance', sebi: 'INH1' }, 'more');
  expect(advice?.text).toContain('For education only, not investment advice. SEBI reg. INH1');
});

test('the link is in the copied text, once', () => {
  const bare = 'See zelmora.app/riverside/event/run today';
  // A link without its scheme counts as present, so no second one is added.
  expect(withShareLink(`${bare} \n`, url)).toBe(bare);
  expect(withShareLink('Come along\n', url)).toBe(`Come along\n${url}`);
  expect(withShareLink(' ', url)).toBe(url);
  expect(linkParts(bare, url)).toEqual(['See ', 'zelmora.app/riverside/event/run', ' today']);
  // Each text contains the empty string, so an empty link has to be turned down on its own.
  expect(linkParts(bare, '')).toBeNull();
});

test('apps open with the text filled in', () => {
  expect(shareAppUrl('whatsapp', { message: 'Tea & talk', url })).toMatch(
    /\?text=Tea%20%26%20talk%20https%3A/,
  );
  // The message and the link go to X as separate fields, while WhatsApp gets them joined in one.
  expect(shareAppUrl('x', { message: 'Tea', url: 'a' })).toMatch(/\/intent\/post\?text=Tea&url=a$/);
  expect(shareAppUrl('linkedin', { message: 'Tea', url: 'a' })).toMatch(/\/sharing\/share-offsite\/\?url=a$/);
  // An app with no such address gives null, which callers have to handle.
  expect(shareAppUrl('instagram', { url })).toBeNull();
});
