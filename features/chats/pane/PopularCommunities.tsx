import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { findQuery } from '@/core/queries/search';
import { Button } from '@/kit/buttons/Button';
import { CommunityHeroCard } from '@/kit/cards/CommunityHeroCard';
import { Columns } from '@/kit/layout/Columns';
import { SectionHead } from '@/kit/page/SectionHead';
import { coverOf, logoOf } from '@/shell/communities/communityLook';
import { useNicheShort } from '@/shell/niche/nicheWords';

const MOST = 4;

/** For people who have no chats yet: where to find some. */
export function PopularCommunities() {
  const { find, home, wide, wideChats } = useStrings().shell;
  const router = useWarmRouter();
  const topicOf = useNicheShort();
  const results = useQuery(findQuery('')).data?.results ?? [];
  const blocks = results.slice(0, MOST).map((result) => {
    const { niche } = result;
    const members = result.memberCountHidden ? result.creator.displayName : home.members(result.memberCount);
    const open = () => router.push(`/(app)/discover/${result.handle}`);
    const element = (
      <CommunityHeroCard
        key={result.id}
        compact
        community={result}
        coverUri={coverOf(result)}
        logoUri={logoOf(result)}
        meta={niche ? wide.membersTopic(members, topicOf(niche)) : members}
        onPress={open}
        action={
          <Button
            small
            title={find.join}
            accessibilityLabel={`${find.join}, ${result.name}`}
            onPress={open}
          />
        }
      />
    );
    return { weight: 1, element };
  });
  return (
    <ScrollView contentContainerStyle={{ padding: 28, gap: 6 }}>
      <SectionHead first title={wideChats.popular} purpose={wideChats.popularPurpose} />
      <Columns count={2} blocks={blocks} />
    </ScrollView>
  );
}
