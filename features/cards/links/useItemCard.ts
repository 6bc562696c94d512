/*
 * Draws the card of a single linked item in two stages. The shared item is read first and tells
 * the community and whether the reader may open it; only then does the detailed read for that slug
 * start, if there is one. Whoever cannot open the item gets a card from the shared item alone. A
 * detailed read that fails also ends in that plainer card.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { isShareSlug } from '@/auth/links/itemKinds';
import { openRoute } from '@/auth/links/itemPath';
import type { SharedItem } from '@/contract/join';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { batchQuery } from '@/core/queries/batches';
import { liveSessionQuery } from '@/core/queries/live';
import { programQuery } from '@/core/queries/programReads';
import { submissionQuery, taskQuery } from '@/core/queries/tasks';
import { tournamentQuery } from '@/core/queries/tournaments';
import { sharedItemQuery } from '@/core/queries/sharedItem';
import type { Strings } from '@/strings/Strings';

import { type Adapted, cardOfRead } from '../adapters/cardOfRead';
import { prizePool } from '../adapters/prizePool';
import { v7bItemCard } from '../adapters/v7bItemCard';
import { batchCard } from './batchCard';
import { liveBeat, liveCard } from './liveCard';
import { programCard } from './programCard';
import { taskCard } from './taskCard';
import { useSeriesCard } from './useSeriesCard';

export interface LinkedItem {
  /**
   * The keys of the strings have a kicker word for the plain card. The two extra slugs have none
   * in that type, and must be handled before the word is looked up.
   */
  slug: keyof Strings['hubLinks']['item'] | 'consult' | 'report';
  id: string;
  handle?: string;
}

export const useLinkedItem = (link: { slug: string; id: string; handle?: string } | null) =>
  useQuery({ ...sharedItemQuery(link?.slug ?? '', link?.id ?? '', link?.handle), enabled: link !== null });

/** Who cannot open a thing yet comes to the page that lets them in. */
export function openItem({ slug, id, appPath, viewer, community }: SharedItem) {
  // Being outside is not enough: a slug that `isShareSlug` turns down still goes to the item's own
  // path.
  const isOutside = viewer.action !== 'open' && isShareSlug(slug);
  router.push(isOutside ? openRoute({ handle: community.handle, slug, id }) : appPath);
}

/** The card of one thing of a community: its own, where it has one, else its title and picture. */
export function useItemCard(link: LinkedItem | null): Adapted {
  const strings = useStrings();
  const { hubLinks } = strings;
  const read = useLinkedItem(link);
  const communityId = read.data?.community.id ?? '';
  const isMember = read.data?.viewer.action === 'open';
  // At most one slug matches, so at most one of the detailed reads below is on. All stay off until
  // the first read says 'open', which is also when `communityId` is filled.
  const wants = (slug: LinkedItem['slug']) => isMember && link?.slug === slug;
  const id = link?.id ?? '';
  const tournament = useQuery({ ...tournamentQuery(communityId, id), enabled: wants('tournament') });
  const program = useQuery({ ...programQuery(communityId, id), enabled: wants('program') });
  const batch = useQuery({ ...batchQuery(communityId, id), enabled: wants('batch') });
  const task = useQuery({ ...taskQuery(communityId, id), enabled: wants('task') });
  const { kind, mine } = task.data ?? {};
  // A third step in the chain: the submission is read only for an answer task that came back to
  // the reader. The card does not wait for it, and `taskCard` gets undefined until it arrives.
  const answer = useQuery({
    ...submissionQuery(communityId, mine?.submissionId ?? ''),
    enabled: kind === 'answer' && mine?.status === 'returned',
  });
  const test = useSeriesCard(communityId, wants('tests') ? id : null);
  const live = useQuery({
    ...liveSessionQuery(id),
    enabled: wants('live'),
    refetchInterval: ({ state }) => liveBeat(state.data),
  });
  // Returns only after all hooks have run, since their order may not change between renders.
  if (!link) return null;
  const { slug } = link;
  return cardOfRead(read, (item) => {
    const onOpen = () => openItem(item);
    const given = { item, strings, onOpen };
    // Undefined means still loading. The test series is not listed because `useSeriesCard` reports
    // its own loading as undefined, which the `test !== null` check below passes on.
    if ([program, batch, task, live].some(({ isLoading }) => isLoading)) return undefined;
    if (program.data) return programCard(program.data, given);
    if (batch.data) return batchCard(batch.data, given);
    if (task.data) return taskCard(task.data, given, answer.data);
    if (test !== null) return test;
    if (live.data && live.data.status !== 'ended') return liveCard(live.data, given);
    if (slug === 'consult' || slug === 'report') return v7bItemCard(slug, item, onOpen, item.community.name);
    // The tournament is not waited for: the card may first show the price label, or the
    // community's name if there is none, and change to the prize pool once that is read.
    const worth = tournament.data ? prizePool(tournament.data.prizes, hubLinks.prizePool) : item.priceLabel;
    const site = dotted(hubLinks.item[slug], worth ?? item.community.name);
    const data = { site, title: item.title, url: item.appPath, imageUri: item.imageUrl };
    return { kind: 'link', label: item.title, onOpen, data };
  });
}
