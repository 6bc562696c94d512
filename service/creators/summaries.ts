import type { WeekSummary } from '@/contract/summaries';
import { demoId } from '../frame/ids';
import { on } from '../frame/on';
import { ledgerOf } from '../money/ledger';
import { mustCreate } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';

export const joinsBetween = ({ members, creatorId }: StoredCommunity, from: string, until: string) =>
  members.filter(({ personId, joinedAt }) => personId !== creatorId && joinedAt >= from && joinedAt < until)
    .length;

/** Questions that came more than once, the most frequent first. */
function mostAsked(texts: string[]) {
  const counts = new Map<string, number>();
  for (const text of texts) if (text.endsWith('?')) counts.set(text, (counts.get(text) ?? 0) + 1);
  return [...counts]
    .flatMap(([question, count]) => (count > 1 ? { question, count } : []))
    .toSorted((a, b) => b.count - a.count);
}

// The local platform has no writer: it tells the seven days before today from their numbers.
on('GET /v1/communities/{communityId}/summaries', ({ world, me, path }): WeekSummary[] => {
  const community = mustCreate(world, me, path.communityId);
  const [weekStart, weekEnd] = [moment('7d 00:00'), moment('0d 00:00')];
  if (!community.members.some(({ joinedAt }) => joinedAt < weekStart)) return [];
  const inWeek = (at: string) => at >= weekStart && at < weekEnd;
  const said = community.groups
    .flatMap(({ messages }) => messages)
    .filter(({ createdAt }) => inWeek(createdAt));
  const sales = ledgerOf(world).filter(
    (line) => line.communityId === community.id && line.kind === 'sale' && inWeek(line.occurredAt),
  );
  const posts = said.filter(({ parentId }) => !parentId).length;
  const stats = {
    posts,
    comments: said.length - posts,
    joins: joinsBetween(community, weekStart, weekEnd),
    orders: sales.length,
    salesPaise: sales.reduce((sum, { grossPaise }) => sum + grossPaise, 0),
  };
  const summary = {
    headline: `${posts === 1 ? '1 post' : `${posts} posts`} kept ${community.name} talking`,
    mood: said.length > 20 ? 'Lively, with many voices' : 'Calm, with a few regulars',
    tryPosting: 'Ask everyone what they want to get done this week.',
    mostAsked: mostAsked(said.map(({ body }) => body?.trim() ?? '')),
  };
  return [{ id: demoId(`week ${community.handle} ${weekStart}`), weekStart, weekEnd, stats, summary }];
});
