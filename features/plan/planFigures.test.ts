/*
 * Checks the plan figures and the choice of page view and home card against a fixed clock. Each
 * case lays a few facts over one base plan, so a row names only what matters to it.
 */
import { planOf } from '@/service/creators/plans';
import { demoPeople } from '@/service/world/people';

import { breakEvenPaise, feePct, storageText, trialDaysLeft, trialProgress } from './planFigures';
import { homePlanCard, planView, trialJustEnded } from './planView';

const NOW = Date.parse('2027-03-10T12:00:00Z');
const inHours = (hours: number) => new Date(NOW + hours * 3_600_000).toISOString();
/**
 * The saving notice is off here so that only the rows which ask for it can show it.
 */
const free = { ...planOf(demoPeople(inHours(-1))[1]!), showSaving: false };

test('fees, sizes and the point at which Pro pays', () => {
  // 1.25 is a tie and goes up to 1.3, but 1.15 is stored slightly below its value and becomes 1.1.
  expect([500, 250, 125, 115, 1, 0].map(feePct)).toEqual(['5%', '2.5%', '1.3%', '1.1%', '0.0%', '0%']);
  expect([524_288_000, 5_368_709_120, 1_610_612_736].map(storageText)).toEqual(['500 MB', '5 GB', '1.5 GB']);
  // 99900 × 10000 / 500 is 1998000; equal fees give null, not a division by zero.
  expect([breakEvenPaise(99900, 1000, 500), breakEvenPaise(99900, 500, 500)]).toEqual([1_998_000, null]);
});

// Each row holds the facts, the page view and the home card. Custom outranks grace, and a pending
// mandate no longer counts once the plan renews itself.
test.each([
  [{ plan: 'custom', status: 'grace' }, null, null],
  [{ plan: 'pro', status: 'grace', mandateStatus: 'active' }, 'failed', 'pro'],
  [{ plan: 'pro', status: 'trial', showWelcome: true }, 'trial', 'trial'],
  [{ plan: 'pro', mandateStatus: 'pending' }, 'pending', 'pro'],
  [{ plan: 'pro', mandateStatus: 'pending', autoRenews: true }, 'active', 'pro'],
  [{ planRenewsAt: inHours(0), trialEnded: true, showSaving: true }, 'back', 'trialEnded'],
  [{ planRenewsAt: inHours(1), showWelcome: true, showSaving: true }, null, 'welcome'],
] as const)('the plan %j shows %s, and %s on home', (facts, view, card) => {
  expect([planView({ ...free, ...facts }, NOW), homePlanCard({ ...free, ...facts })]).toEqual([view, card]);
});

test('a trial counts begun days, and has just ended only when nothing came after it', () => {
  const ending = (hours: number) => ({ ...free, planRenewsAt: inHours(hours) });
  // 36 hours are a day and a half and count as 2, 20 hours count as 1, and a past end stops at 0.
  expect([36, 20, -5].map((hours) => trialDaysLeft(ending(hours), NOW))).toEqual([2, 1, 0]);
  // Worked out from days here: 1 - 7/14 is 0.5, and a trial of 0 days gives 0.
  expect([14, 0].map((trialDays) => trialProgress({ ...ending(7 * 24), trialDays }, NOW))).toEqual([0.5, 0]);
  // The same instant as NOW in another offset, so comparing the texts would not match them.
  const trial = { outcome: 'expired', endsAt: '2027-03-10T17:30:00+05:30' };
  expect([0, 720].map((hours) => trialJustEnded({ ...ending(hours), trial }))).toEqual([true, false]);
});
