/*
 * Chooses the made-to-order page of a community by what the person may do there and then by its
 * niche.
 */
import { lazyPart } from '@/core/boot/lazyPart';
import { mayIn } from '@/core/communities/mayIn';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { usePaneBack } from '@/shell/usePaneBack';

import { AiStorefront } from './AiStorefront';
import { Storefront } from './Storefront';

/**
 * Imported on its own, so the storefronts do not pull the creator's list in with them.
 */
const CreatorStyles = lazyPart(async () => (await import('../styles/CreatorStyles')).CreatorStyles);

/** What is made to order here: the creator's own list, or the storefront for everybody else. */
export function MadeToOrderScreen({ communityId }: { communityId: string }) {
  const entry = useMine(communityId);
  const manages = mayIn(entry, 'creator');
  // Like the other hooks it runs before the first return, so their order is the same whichever
  // page is chosen.
  useKeepTabBar(manages ? 'studio' : 'index');
  const community = useCommunity(communityId).data;
  const onBack = usePaneBack();
  // The person's own entry can supply the name while the community is still being read.
  const communityName = community?.name ?? entry?.name ?? '';
  if (manages) return <CreatorStyles {...{ communityId, communityName, onBack }} />;
  if (community?.niche === 'ai_tools') return <AiStorefront {...{ communityId, communityName, onBack }} />;
  return <Storefront communityId={communityId} onBack={onBack} />;
}
