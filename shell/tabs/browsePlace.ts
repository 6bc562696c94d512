import type { TabRoute } from './tabRoutes';

const ID = '[^/]+';
const words = (text: string) => text.trim().split(/\s+/).join('|');
const whole = (pattern: string) => new RegExp(`^${pattern}$`);
const inCommunity = (pattern: string) => whole(`/community/${ID}/(?:${pattern})`);

const account = words(`
  settings saved language appearance notification-preferences privacy my-data quiet-hours hidden-people
  delete-blockers devices storage app-lock help help/grievance purchases calls orders subscriptions credits
  whats-on/plan`);

const studio = words(`
  automations/at-risk automations/alerts automations/replies commissions earnings earnings/payouts
  getting-started growth/audit growth/calendar growth/challenges growth/email-list growth/protection growth/trace
  growth/visibility intake intake/answers join-requests manage market/manage/picks members moderation-queue
  niche-rules plans plans/subscribers renewals reports team today top-members`);

/** The first shape that a whole path has decides. */
const shapes: readonly (readonly [RegExp, TabRoute | null])[] = [
  [whole(`/(?:${account})`), 'me'],
  [inCommunity(studio), 'studio'],
  [whole(`/subscriptions/${ID}`), 'me'],
  [inCommunity(`blocks|market/orders/${ID}|events/tickets/${ID}/booking`), 'me'],
  [whole('/notifications'), 'index'],
  [whole(`/community-suspended/${ID}`), 'community'],
  [whole(`/community-banned/${ID}`), 'messages'],
  [whole(`/(?:discover|my-communities|creator-posts|discover/creator/${ID})`), 'index'],
  [whole(`/hub/${ID}`), 'community'],
  [inCommunity(`events|consult|market|market/picks|tests|about|tests/${ID}/ranks`), 'community'],
  [inCommunity(`batches/${ID}/consent`), 'me'],
  // What is being made covers the bar.
  [inCommunity(`batches/new|batches/${ID}/sessions/new`), null],
  [inCommunity(`batches(?:/${ID}(?:/(?:my-fees|my-attendance|replays|sessions/${ID}))?)?`), 'community'],
  [inCommunity('tasks|courses'), 'community'],
  [whole('/my-courses'), 'me'],
  [inCommunity(`batches/${ID}/manage|submissions|courses/manage`), 'studio'],
  [inCommunity(`courses/${ID}/(?:students|module/${ID})`), 'studio'],
];

/** The place that a page belongs to, for those that keep the bar. */
export const browsePlace = (path: string): TabRoute | undefined =>
  shapes.find(([shape]) => shape.test(path))?.[1] ?? undefined;
