import { View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { type MyChat, myChats } from '@/features/chats/myChats';
import { Card } from '@/kit/cards/Card';
import { Columns } from '@/kit/layout/Columns';
import { useLargeLetters } from '@/kit/text/textSize';
import { SuspendedRow } from '@/shell/rows/SuspendedRow';
import { usePageColumns } from '@/shell/wide/wideWindow';

import { HomeDockRow } from '../dock/HomeDockRow';
import { DOCK_TOP } from '../dock/HomeScroll';
import type { HomeBodyProps } from '../HomeBodyProps';
import { HomeTop } from '../top/HomeTop';
import { useIsSplit, WideSplit } from '../top/WideSplit';
import { useHomeDay } from '../useHomeDay';
import { CommunityBlock, MOST_GROUPS } from './CommunityBlock';

/** The head of a block is as high as so many of its rows. */
const HEAD_ROWS = 2.5;
/** With so many, the last block is a long way down. */
const CIRCLES_FROM = 4;
/** Kept free for them, so that the blocks stay where they are. */
const CIRCLES_HEIGHT = 160;

const YourCommunitiesCircles = lazyPart(
  async () => (await import('../rows/HomeCircles')).YourCommunitiesCircles,
);
const loadExtras = () => import('./MemberExtras');

const Block = ({ community, chats }: { community: MyCommunity; chats: readonly MyChat[] }) =>
  community.communityStatus === 'suspended' ? (
    <Card kind="list">
      <SuspendedRow community={community} />
    </Card>
  ) : (
    <CommunityBlock community={community} chats={chats} />
  );

/** My communities, the liveliest first, each with the groups where something was said last. */
export function MemberHome({ all, byId, notice }: HomeBodyProps) {
  const columns = usePageColumns('home');
  const day = useHomeDay();
  const extras = useLoadedPart(day.isLowerWanted, loadExtras);
  const chats = myChats(all, byId);
  const newestFirst = new Set([...chats.map(({ community }) => community), ...all]);
  const blocks = [...newestFirst].map((community) => {
    const own = chats.filter((chat) => chat.community === community);
    return {
      weight: HEAD_ROWS + Math.min(own.length, MOST_GROUPS + 1),
      element: <Block key={community.id} community={community} chats={own} />,
    };
  });
  const split = useIsSplit();
  // Two blocks and the day side by side would cut every name in large text.
  const count = useLargeLetters() && split ? 1 : Math.min(columns, all.length);
  const more = extras ? <extras.MemberExtras all={all} byId={byId} /> : null;
  const main = (
    <>
      <HomeDockRow list={all} byId={byId} top={DOCK_TOP}>
        {day.glance}
      </HomeDockRow>
      {all.length >= CIRCLES_FROM ? (
        <View style={{ minHeight: CIRCLES_HEIGHT, marginTop: -16, marginBottom: 20 }}>
          <YourCommunitiesCircles list={all} byId={byId} />
        </View>
      ) : null}
      <Columns count={count} blocks={blocks} />
      {split ? more : null}
    </>
  );
  const side = (
    <>
      {day.rows}
      {split ? null : more}
    </>
  );
  return (
    <>
      <HomeTop />
      {notice}
      <WideSplit topOutside main={main} side={side} />
    </>
  );
}
