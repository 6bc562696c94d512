/*
 * Turns each community into a compact hero card and hands the cards to `Columns` as blocks of
 * equal weight, in the order in which they came.
 */
import { useRouter } from 'expo-router';

import type { PublicCommunityHit } from '@/contract/search';
import { useStrings } from '@/core/locale/useStrings';
import { Columns } from '@/kit/layout/Columns';
import { CommunityHeroCard } from '@/kit/cards/CommunityHeroCard';
import { coverOf, logoOf } from '@/shell/communities/communityLook';

interface CommunityCardsProps {
  communities: readonly PublicCommunityHit[];
  columns?: number;
}

/** Communities that the person could join; a press opens what everybody may see of them. */
export function CommunityCards({ communities, columns = 1 }: CommunityCardsProps) {
  const { home } = useStrings().shell;
  const router = useRouter();
  // Where the member count is hidden, the meta line holds the creator's name alone, with neither
  // the dot nor a number. The route is built from the handle, not from the id that serves as key.
  const blocks = communities.map((community) => ({
    weight: 1,
    element: (
      <CommunityHeroCard
        key={community.id}
        compact
        community={community}
        coverUri={coverOf(community)}
        logoUri={logoOf(community)}
        meta={
          community.memberCountHidden
            ? community.creator.displayName
            : `${community.creator.displayName} · ${home.members(community.memberCount)}`
        }
        onPress={() => router.push(`/(app)/discover/${community.handle}`)}
      />
    ),
  }));
  return <Columns count={columns} blocks={blocks} />;
}
