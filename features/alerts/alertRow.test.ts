/*
 * Pins down the wording of alerts, first for members and then for creators, together with the
 * helpers that it is built from. The time is passed in as ready text, so whole rows can be
 * compared.
 */
import type { Notification } from '@/contract/notification';
import { en } from '@/strings/en';

import { alertRow, headlineOf, leadOf, sectionsOf, subtitleOf } from './alertRow';

const alert = (change: Partial<Notification>): Notification => ({
  id: 'a',
  type: 'community.joined',
  title: '',
  body: '',
  readAt: null,
  createdAt: '2026-03-10T10:00:00Z',
  ...change,
});

test('somebody who came is named with the place, and the rest is not said twice', () => {
  const joined = alert({
    title: 'New paid member in Class 10 board batch.',
    body: 'Ananya Ghosh paid ₹799 · monthly',
    communityId: 'c',
  });
  // The place comes from the title without its full stop, the person from the words before "paid".
  // The amount is left out, because a newcomer's row drops the detail.
  expect(alertRow(joined, { communityName: 'Chalk & Talk Maths' }, '2 h', en)).toEqual({
    headline: 'Ananya Ghosh joined Class 10 board batch',
    meta: 'Chalk & Talk Maths · 2 h',
    person: 'Ananya Ghosh',
  });
  // The title is just the community's name, so the body moves up to be the headline and leaves no
  // detail behind.
  const ended = alert({ title: 'Ledger', body: 'The chat has ended', communityId: 'c' });
  expect(alertRow(ended, { communityName: 'Ledger' }, '2 h', en)).toMatchObject({
    headline: 'The chat has ended',
    meta: 'Ledger · 2 h',
  });
  // No community and a "group." type give no source, so the line starts with the detail.
  const out = alert({ type: 'group.removed', title: 'Crew', body: 'You were removed from this group.' });
  expect(alertRow(out, { communityName: undefined }, '2 h', en).meta).toBe(`${out.body} · 2 h`);
  // An "account." type without a community counts as the app's own and names the team.
  const ours = alert({ type: 'account.checked', title: 'Your phone number is set', body: 'For signing in' });
  expect(alertRow(ours, { communityName: undefined }, '2 h', en).meta).toBe(
    'From the zelmora team · For signing in · 2 h',
  );
});

// A title that is nothing but the prefix stays whole, since cutting it would leave no headline.
// The hyphen becomes one that does not break across lines.
test.each([
  ['Riverside · Long run moved.', 'Riverside', 'Long run moved'],
  ['Riverside · ', 'Riverside', 'Riverside · '],
  ['Closed · Sign-up', undefined, 'Closed: Sign\u2011up'],
  ['Pay within 3 days', undefined, 'Pay in 3 days'],
])('"%s" in %s', (title, community, headline) => expect(headlineOf(title, community)).toBe(headline));

test('each part of a body is said once', () => {
  // "Long run" and "moved" are in the title already, and "to 6" begins the kept "To 6 am".
  expect(subtitleOf('Long run moved', 'Long run · moved · To 6 am · to 6')).toBe('To 6 am');
  // "10" occurs in "10K", so nothing is kept and the whole body comes back instead.
  expect(subtitleOf('Sunita in 10K squad', '10')).toBe('10');
  // "payout.sent" has no entry of its own and takes that of "payout"; "event" has none for
  // members, so the logo remains.
  expect(leadOf('payout.sent')).toEqual({ io: 'arrowin' });
  expect(leadOf('event.changed')).toEqual({ logo: true });
  // The moment is given, so the result does not hang on the day of the run.
  const days = sectionsOf(
    [alert({}), alert({ createdAt: '2026-03-08T10:00:00Z' })],
    Date.parse('2026-03-10T12:00:00Z'),
  );
  expect(days.map(({ key, items }) => [key, items.length])).toEqual([
    ['today', 1],
    ['earlier', 1],
  ]);
});

test('a creator reads the amount first, and who it is about', () => {
  const reader = { communityName: 'Riverside Runners', isCreator: true };
  const asked = alert({
    type: 'dm.priority',
    title: 'Riverside Runners · Neha asked a paid question',
    body: '20 credits · answer within 24 hours',
    communityId: 'c',
  });
  // "20 credits" is an amount, so it takes the place of the source and the headline keeps the
  // community's name. The person is sought in the headline without that name, or "Riverside
  // Runners" would be found.
  expect(alertRow(asked, reader, '2 h', en)).toEqual({
    headline: 'Riverside Runners · Neha asked a paid question',
    meta: '20 credits · answer within 24 hours · 2 h',
    person: 'Neha',
  });
  // For a member the type asks for no person, and the community's name is cut from the headline.
  expect(alertRow(asked, { ...reader, isCreator: false }, '2 h', en)).toMatchObject({
    headline: 'Neha asked a paid question',
    person: null,
  });
  // The body begins with no amount, so the source for "payout" leads the line.
  const paid = alert({ type: 'payout.sent', title: 'Your payout is on its way', body: 'To your bank' });
  expect(alertRow(paid, { communityName: undefined, isCreator: true }, '2 h', en).meta).toBe(
    'Money · To your bank · 2 h',
  );
});
