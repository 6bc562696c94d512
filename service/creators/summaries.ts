import type { WeekNumbers, WeekSummary } from '@/contract/summaries';
import { cameBetween } from '../communities/comings';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { ledgerOf } from '../money/ledger';
import { mustCreate } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { mustHaveAi, spendAi } from './aiText';

/** Questions that came more than once, the most frequent first. */
function mostAsked(texts: string[]) {
  const counts = new Map<string, number>();
  for (const text of texts) if (text.endsWith('?')) counts.set(text, (counts.get(text) ?? 0) + 1);
  return [...counts]
    .flatMap(([question, count]) => (count > 1 ? { question, count } : []))
    .toSorted((a, b) => b.count - a.count);
}

/** An adviser sells for credits alone. */
const PAID = ['sale', 'credit_spend', 'tip'];

/** Seven whole days in India, the last of them so many days ago. */
function weekNumbers(world: World, community: StoredCommunity, daysAgo = 0): WeekNumbers {
  const [weekStart, weekEnd] = [moment(`${daysAgo + 7}d 00:00`), moment(`${daysAgo}d 00:00`)];
  const said = saidIn(community, weekStart, weekEnd);
  const lines = ledgerOf(world).filter(({ communityId }) => communityId === community.id);
  const paid = lines.filter(
    ({ kind, occurredAt }) => PAID.includes(kind) && occurredAt >= weekStart && occurredAt < weekEnd,
  );
  const sales = new Set(paid.map(({ ofSale }) => ofSale));
  // An event that was called off has sold nothing.
  const back = lines.filter(({ kind, ofSale }) => kind === 'refund' && sales.has(ofSale));
  const kept = [...Map.groupBy([...paid, ...back], ({ ofSale }) => ofSale).values()].map((sale) =>
    sale.reduce((sum, { grossPaise }) => sum + grossPaise, 0),
  );
  const posts = said.filter(({ parentId }) => !parentId).length;
  const stats = {
    posts,
    comments: said.length - posts,
    joins: cameBetween(community, weekStart, weekEnd).length,
    orders: kept.filter((paise) => paise > 0).length,
    salesPaise: kept.reduce((sum, paise) => sum + paise, 0),
  };
  return { weekStart, weekEnd, stats };
}

/** What came out in that time, whenever it was planned. */
const saidIn = ({ groups }: StoredCommunity, from: string, until: string) =>
  groups
    .flatMap(({ messages }) => messages)
    .filter(
      ({ publishedAt, moderationStatus }) =>
        publishedAt && publishedAt >= from && publishedAt < until && moderationStatus === 'approved',
    );

// The local platform has no writer: it tells a week from its numbers.
function sumUp(community: StoredCommunity, week: WeekNumbers): WeekSummary {
  const { weekStart, weekEnd, stats } = week;
  const said = saidIn(community, weekStart, weekEnd);
  const posts = stats.posts === 1 ? '1 post' : `${stats.posts} posts`;
  const summary = {
    headline: `${posts} kept ${community.name} talking`,
    mood: stats.posts + stats.comments > 20 ? 'Lively, with many voices' : 'Calm, with a few regulars',
    tryPosting: 'Ask everyone what they want to get done this week.',
    mostAsked: mostAsked(said.map(({ body }) => body?.trim() ?? '')),
  };
  return { id: demoId(`week ${community.handle} ${weekStart}`), ...week, summary };
}

const QUIET = { posts: 0, comments: 0, joins: 1, orders: 0, salesPaise: 0 };

/** The newest first. Old weeks are kept by the demo world's longest-running community alone. */
const summariesOf = keptFor((world: World) =>
  keptFor((community: StoredCommunity): WeekSummary[] => {
    const began = moment('7d 00:00');
    if (UNWRITTEN.has(community.handle) || !community.members.some(({ joinedAt }) => joinedAt < began))
      return [];
    const weeks = (community.handle === 'riverside' ? [0, 7, 14, 21] : [0]).map((daysAgo) =>
      weekNumbers(world, community, daysAgo),
    );
    if (weeks[2]) weeks[2].stats = { ...QUIET };
    return weeks.map((week) => sumUp(community, week));
  }),
);

/** Their creators find a week that is still to be written: the one is on Pro, the other is not. */
const UNWRITTEN = new Set(['chalk', 'ledger']);

on('GET /v1/communities/{communityId}/summaries', ({ world, me, path }) =>
  summariesOf(world)(mustCreate(world, me, path.communityId)),
);

on('GET /v1/communities/{communityId}/summaries/numbers', ({ world, me, path }) =>
  weekNumbers(world, mustCreate(world, me, path.communityId)),
);

on('POST /v1/communities/{communityId}/summaries/generate', ({ world, me, path }) => {
  const community = mustCreate(world, me, path.communityId);
  const all = summariesOf(world)(community);
  const week = weekNumbers(world, community);
  const written = all.find(({ weekEnd }) => weekEnd === week.weekEnd);
  if (written) return written;
  mustHaveAi(world, me, community);
  if (!community.members.some(({ joinedAt }) => joinedAt < week.weekEnd))
    refuse(409, 'summary.unavailable', 'There is nothing to sum up yet');
  const summary = spendAi(community, () => sumUp(community, week));
  all.unshift(summary);
  return summary;
});
