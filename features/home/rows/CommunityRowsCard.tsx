import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';

import type { Group } from '@/contract/group';
import { useTimely } from '@/core/clock/useTimely';
import { latestOf } from '@/core/communities/liveGroups';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { glimpse } from '@/core/format/glimpse';
import { homeTime } from '@/core/format/homeTime';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { CardFooterMini } from '@/kit/cards/CardFooterMini';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { Logo } from '@/kit/marks/Logo';
import { SectionHead } from '@/kit/page/SectionHead';
import { logoOf } from '@/shell/communities/communityLook';
import { toHref } from '@/shell/toHref';

import type { CommunitiesWithGroups } from './CommunitiesWithGroups';
import { RowsCard } from './RowsCard';

function CommunityRow({ community, groups }: { community: MyCommunity; groups: Group[] | undefined }) {
  const { chatMedia, final1121Home: words, shell } = useStrings();
  const hindi = useLocale() === 'hi';
  const router = useWarmRouter();
  const { top, unread } = latestOf(groups, community.role !== 'member');
  const at = top?.lastMessageAt;
  const time = useTimely((now) => (at ? homeTime(at, words, hindi, now) : undefined));
  const row: RowItem = {
    text: community.name,
    leadNode: <Logo size={50} uri={logoOf(community)} name={community.name} of={community} />,
    ...(top && { metaBold: `${top.name}:` }),
    meta: top
      ? glimpse(localPreview(top.lastMessagePreview, chatMedia), words, hindi)
      : shell.tabPages.writeFirst,
    time,
    count: unread,
    unread: unread > 0,
  };
  return <DesignRow row={row} onOpen={() => router.push(`/(app)/community/${community.id}`)} />;
}

interface CommunityRowsCardProps extends CommunitiesWithGroups {
  title: string;
  max?: number;
  /** A row in place of the usual one. */
  extra?: (community: MyCommunity) => ReactNode;
}

export function CommunityRowsCard({ title, list, byId, max = 6, extra }: CommunityRowsCardProps) {
  const words = useStrings().final1121Home;
  const router = useWarmRouter();
  if (!list.length) return null;
  const all = (
    <CardFooterMini
      label={words.seeAllN(list.length)}
      onPress={() => router.push(toHref('/(app)/my-communities'))}
    />
  );
  return (
    <View>
      <SectionHead title={title} count={list.length} />
      <RowsCard foot={list.length > max ? all : null}>
        {list.slice(0, max).map((community) => (
          <Fragment key={community.id}>
            {extra?.(community) || <CommunityRow community={community} groups={byId[community.id]} />}
          </Fragment>
        ))}
      </RowsCard>
    </View>
  );
}
