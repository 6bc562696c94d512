import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { isShareSlug } from '@/auth/links/itemKinds';
import { openRoute } from '@/auth/links/itemPath';
import type { SharedItem } from '@/contract/join';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { batchQuery } from '@/core/queries/batches';
import { programQuery } from '@/core/queries/programReads';
import { taskQuery } from '@/core/queries/tasks';
import { tournamentQuery } from '@/core/queries/tournaments';
import { sharedItemQuery } from '@/core/queries/sharedItem';
import type { Strings } from '@/strings/Strings';

import { type Adapted, cardOfRead } from '../adapters/cardOfRead';
import { prizePool } from '../adapters/prizePool';
import { v7bItemCard } from '../adapters/v7bItemCard';
import { batchCard, programCard, taskCard } from './learningCards';

export interface LinkedItem {
  slug: keyof Strings['hubLinks']['item'] | 'consult' | 'report';
  id: string;
  handle?: string;
}

export const useLinkedItem = (link: { slug: string; id: string; handle?: string } | null) =>
  useQuery({ ...sharedItemQuery(link?.slug ?? '', link?.id ?? '', link?.handle), enabled: link !== null });

/** Who cannot open a thing yet comes to the page that lets them in. */
export function openItem({ slug, id, appPath, viewer, community }: SharedItem) {
  const isOutside = viewer.action !== 'open' && isShareSlug(slug);
  router.push(isOutside ? openRoute({ handle: community.handle, slug, id }) : appPath);
}

/** The card of one thing of a community: its own, where it has one, else its title and picture. */
export function useItemCard(link: LinkedItem | null): Adapted {
  const strings = useStrings();
  const { hubLinks } = strings;
  const read = useLinkedItem(link);
  const tournament = useQuery({
    ...tournamentQuery(read.data?.community.id ?? '', link?.id ?? ''),
    enabled: link?.slug === 'tournament' && read.data?.viewer.action === 'open',
  });
  const communityId = read.data?.community.id ?? '';
  const isMember = read.data?.viewer.action === 'open';
  const wants = (slug: LinkedItem['slug']) => isMember && link?.slug === slug;
  const id = link?.id ?? '';
  const program = useQuery({ ...programQuery(communityId, id), enabled: wants('program') });
  const batch = useQuery({ ...batchQuery(communityId, id), enabled: wants('batch') });
  const task = useQuery({ ...taskQuery(communityId, id), enabled: wants('task') });
  if (!link) return null;
  const { slug } = link;
  return cardOfRead(read, (item) => {
    const onOpen = () => openItem(item);
    const given = { item, strings, onOpen };
    if ([program, batch, task].some(({ isLoading }) => isLoading)) return undefined;
    if (program.data) return programCard(program.data, given);
    if (batch.data) return batchCard(batch.data, given);
    if (task.data) return taskCard(task.data, given);
    if (slug === 'consult' || slug === 'report') return v7bItemCard(slug, item, onOpen, item.community.name);
    const worth = tournament.data ? prizePool(tournament.data.prizes, hubLinks.prizePool) : item.priceLabel;
    const site = dotted(hubLinks.item[slug], worth ?? item.community.name);
    const data = { site, title: item.title, url: item.appPath, imageUri: item.imageUrl };
    return { kind: 'link', label: item.title, onOpen, data };
  });
}
