/*
 * Checks the pure functions behind the referral programmes: filling in terms, placing them in the
 * list, reading the typed form and telling whether a programme runs. The first two tests chain
 * mergedTerms into withTerms, the same pair that the saving hook relies on.
 */
import type { ReferralProgram } from '@/contract/referrals';

import { formTerms, isRunning, mergedTerms, withTerms } from './referralPrograms';

/**
 * The community's programme, as groupId is null. Its values differ from the defaults, so a test
 * can tell an inherited value from a default one.
 */
const wide: ReferralProgram = {
  id: 'w',
  groupId: null,
  groupName: null,
  enabled: true,
  joinRewardCredits: 12,
  purchaseRewardCredits: 4,
  refereeCredits: 6,
  qualifyAfterDays: 14,
  capPerReferrer: 20,
  endsAt: '2026-03-31T18:29:59.000Z',
  stats: { creditsGranted: 9, pending: 1, qualified: 1, referrals: 2 },
};

// The null cap is given on purpose: it must win over the community's 20, while the fields left out
// are taken over. The community's entry must come back as the very same object.
test('a group’s first programme takes what it leaves out from the community, and stands first at once', () => {
  const terms = mergedTerms([wide], { groupId: 'g', joinRewardCredits: 30, capPerReferrer: null });
  expect(terms).toMatchObject({ joinRewardCredits: 30, refereeCredits: 6, qualifyAfterDays: 14 });
  expect(terms).toMatchObject({ capPerReferrer: null, endsAt: wide.endsAt });
  const [first, second] = withTerms([wide], terms, 'Morning crew');
  expect(first).toMatchObject({ id: 'sending-g', groupName: 'Morning crew', stats: { referrals: 0 } });
  expect(second).toBe(wide);
});

// The entry is matched by its null groupId and overlaid, so id and stats survive.
test('switching the community’s programme off keeps its terms and its figures', () => {
  const off = mergedTerms([wide], { groupId: null, enabled: false });
  expect(withTerms([wide], off, null)).toEqual([{ ...wide, enabled: false }]);
});

// The 120 days are cut to 90, the empty purchase reward becomes 0 and a cap of 0 becomes null. The
// expected end, 18:29:59 UTC, is 23:59:59 at an offset of five and a half hours.
test('typed terms: no cap for 0, 90 days at most, and an end at the last second of its day', () => {
  const form = {
    enabled: true,
    join: '5',
    buy: '',
    welcome: '2',
    days: '120',
    cap: '0',
    endsOn: '2026-03-31',
  };
  expect(formTerms(form, 'g')).toEqual({
    groupId: 'g',
    enabled: true,
    joinRewardCredits: 5,
    purchaseRewardCredits: 0,
    refereeCredits: 2,
    qualifyAfterDays: 90,
    capPerReferrer: null,
    endsAt: '2026-03-31T18:29:59.000Z',
  });
});

// The clock is fixed at 10 April 2026, so an end on 31 March is past and one on 30 April is still
// ahead.
test.each([
  ['on, without an end', true, null, true],
  ['on until later', true, '2026-04-30T18:29:59.000Z', true],
  ['over', true, '2026-03-31T18:29:59.000Z', false],
  ['switched off', false, null, false],
])('a group has its own credits when they are %s', (_, enabled, endsAt, expected) =>
  expect(isRunning({ enabled, endsAt }, Date.parse('2026-04-10'))).toBe(expected),
);
