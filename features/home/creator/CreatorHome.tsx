import { useState } from 'react';
import { View } from 'react-native';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { myChats } from '@/features/chats/myChats';
import { usePublishWaiting } from '@/features/selling/usePublishWaiting';
import { SectionHead } from '@/kit/page/SectionHead';
import { useAfterPaintFrame } from '@/kit/useAfterPaintFrame';
import { logoOf } from '@/shell/communities/communityLook';
import { SuspendedRow } from '@/shell/rows/SuspendedRow';

import { HomeDockRow } from '../dock/HomeDockRow';
import { DOCK_TOP } from '../dock/HomeScroll';
import type { HomeBodyProps } from '../HomeBodyProps';
import { CommunityRowsCard } from '../rows/CommunityRowsCard';
import { GroupLatestRow } from '../rows/GroupLatestRow';
import { RowsCard } from '../rows/RowsCard';
import { HomeTop } from '../top/HomeTop';
import { useIsSplit, WideSplit } from '../top/WideSplit';
import { useHomeDay } from '../useHomeDay';
import { JustCreatedCard } from './JustCreatedCard';
import { RunCardToday } from './RunCardToday';
import { RunCardUnverified } from './RunCardUnverified';
import { RunRowCompact } from './RunRowCompact';

const MOST_GROUPS = 4;
/** Each asks for all that waits in its community. */
const MOST_CARDS = 3;

const loadCreateMenu = () => import('@/shell/create/CreateMenu');
const loadPlanBlock = () => import('@/features/plan/notices/HomePlanBlock');
const loadWeek = () => import('./WeekReady');

function LatestGroups({ all, byId }: HomeBodyProps) {
  const { today } = useStrings();
  const chats = myChats(all, byId).slice(0, MOST_GROUPS);
  if (!chats.length) return null;
  return (
    <View>
      <SectionHead title={today.latestGroups} />
      <RowsCard>
        {chats.map(({ key, community, group }) => (
          <GroupLatestRow
            key={key}
            communityId={community.id}
            group={group}
            badgeUri={all.length > 1 ? logoOf(community) : null}
          />
        ))}
      </RowsCard>
    </View>
  );
}

const suspendedRow = (community: MyCommunity) =>
  community.communityStatus === 'suspended' ? (
    <SuspendedRow key={community.id} community={community} />
  ) : null;

/** What waits in each community that I run, those beyond the third in rows; then my day, and where I am a guest. */
export function CreatorHome({ all, byId, notice }: HomeBodyProps) {
  const { today } = useStrings();
  const running = all.filter(({ role }) => role === 'creator');
  const joined = all.filter(({ role }) => role !== 'creator');
  const open = running.filter(({ communityStatus }) => communityStatus !== 'suspended');
  const [big] = open;
  const cards = open.slice(0, MOST_CARDS);
  const others = running.filter((community) => !cards.includes(community));
  // All wait for the same papers: the first card asks for them.
  const FirstCard = big?.creatorVerified ? RunCardToday : RunCardUnverified;

  const [creating, setCreating] = useState(false);
  const create = useLoadedPart(creating, loadCreateMenu);
  usePublishWaiting();
  const painted = useAfterPaintFrame();
  const plan = useLoadedPart(painted, loadPlanBlock);
  const week = useLoadedPart(painted, loadWeek);
  const day = useHomeDay();
  const split = useIsSplit();

  const alsoIn = <CommunityRowsCard title={today.alsoIn} list={joined} byId={byId} extra={suspendedRow} />;
  const main = (
    <>
      <JustCreatedCard />
      <HomeDockRow list={all} byId={byId} top={DOCK_TOP}>
        {day.glance}
      </HomeDockRow>
      <View style={{ gap: 12 }}>
        {cards.map((community) => {
          const Card = community === big ? FirstCard : RunCardToday;
          return <Card key={community.id} community={community} />;
        })}
        {others.length ? (
          <RowsCard>
            {others.map(
              (community) =>
                suspendedRow(community) ?? <RunRowCompact key={community.id} community={community} />,
            )}
          </RowsCard>
        ) : null}
      </View>
      <LatestGroups all={running} byId={byId} />
      {split ? alsoIn : null}
    </>
  );
  const side = (
    <>
      {day.rows}
      {week && big ? <week.LastWeek communityId={big.id} /> : null}
      {split ? null : alsoIn}
      {plan ? <plan.HomePlanBlock /> : null}
    </>
  );
  return (
    <>
      <HomeTop plus={big && (() => setCreating(true))} />
      {notice}
      <WideSplit topOutside sideWidth={380} main={main} side={side} />
      {create && big ? (
        <create.CreateMenu
          open={creating}
          onClose={() => setCreating(false)}
          communityId={big.id}
          communityName={big.name}
        />
      ) : null}
    </>
  );
}
