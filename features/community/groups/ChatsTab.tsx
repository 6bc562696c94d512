import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';

import type { Group } from '@/contract/group';
import type { NicheKey } from '@/contract/niche';
import { useSteady } from '@/core/boot/useSteady';
import { useMine } from '@/core/communities/useMine';
import { useSuspended } from '@/core/communities/useSuspended';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { awaitedPart } from '@/core/paint/awaitedPart';
import { Card } from '@/kit/cards/Card';
import { SectionHead } from '@/kit/page/SectionHead';
import { Hair } from '@/kit/rows/Hair';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { logoOf } from '@/shell/communities/communityLook';

import { JoinGroupRow, OpenGroupRow } from './groupRows';
import { useGroupPress, wayInto } from './useGroupPress';

/**
 * Imported only when needed, so this tab does not pull in the code of the cards when it loads.
 */
const CardsAboveGroups = awaitedPart(
  async () => (await import('@/features/niche/today/CardsAboveGroups')).CardsAboveGroups,
);

interface ChatsTabProps {
  communityId: string;
  groups: readonly Group[] | undefined;
  loading: boolean;
  /** The team reads every group without joining it. */
  staff: boolean;
  /** Until it is known what I am here, nothing is offered to join. */
  membershipKnown: boolean;
  niche: NicheKey | null;
  /** The groups alone, without the cards of the day. */
  flat?: boolean;
  selectedId?: string | null;
  /**
   * The second argument is true when the group has to be bought first, false when it can simply be
   * read.
   */
  onShow: (group: Group, buy: boolean) => void;
}

/**
 * The cards need my role, so nothing is drawn until my own entry for this community is found.
 */
function Cards({ communityId, niche }: Pick<ChatsTabProps, 'communityId' | 'niche'>) {
  const mine = useMine(communityId);
  if (!mine) return null;
  return <CardsAboveGroups communityId={communityId} niche={niche} role={mine.role} logoUri={logoOf(mine)} />;
}

/**
 * An empty set draws no card at all. The line goes above every row but the first, so it falls
 * between rows only.
 */
function Rows({ groups, draw }: { groups: readonly Group[]; draw: (group: Group) => ReactNode }) {
  if (groups.length === 0) return null;
  return (
    <Card kind="list">
      {groups.map((group, at) => (
        <Fragment key={group.id}>
          {at > 0 ? <Hair inset={72} /> : null}
          {draw(group)}
        </Fragment>
      ))}
    </Card>
  );
}

/** A community's groups: mine with the newest message first, then those that I could join. */
export function ChatsTab(props: ChatsTabProps) {
  const { communityId, groups, loading, staff, membershipKnown, niche, flat, selectedId } = props;
  const words = useStrings().community.chats;
  const { suspended } = useSuspended(communityId);
  const { press, joiningId } = useGroupPress(communityId, staff, props.onShow);
  const onPress = useSteady(press);
  // Archived groups are left out here; ArchivedGroups lists them.
  const live = (groups ?? []).filter(({ archivedAt }) => !archivedAt);
  // Comparing b with a puts the latest message first. A group without messages counts as '', which
  // sorts it behind those with a date.
  const mine = live
    .filter((group) => wayInto(group, staff) === 'open')
    .toSorted((a, b) => byText(b.lastMessageAt ?? '', a.lastMessageAt ?? ''));
  const others = membershipKnown && !suspended ? live.filter((group) => !mine.includes(group)) : [];
  // Without a selectedId, selected is undefined rather than false, which keeps 'nothing can be
  // selected' apart from 'another one is'.
  const rowOf = (group: Group) => ({
    group,
    selected: selectedId ? group.id === selectedId : undefined,
    onPress,
  });
  // Stands in when both sets are empty. As long as the first load runs or my membership is
  // unknown, it is a skeleton: claiming that there are no groups would be too early.
  const none =
    (loading && !groups) || !membershipKnown ? (
      <Card kind="list">
        <SkeletonRows count={4} />
      </Card>
    ) : (
      <EmptyState kitIcon="chats" title={words.noneTitle} body={staff ? words.noneBodyStaff : null} />
    );
  return (
    <View>
      {flat || suspended ? null : <Cards communityId={communityId} niche={niche} />}
      {mine.length + others.length === 0 ? none : null}
      <Rows groups={mine} draw={(group) => <OpenGroupRow {...rowOf(group)} />} />
      {others.length > 0 ? <SectionHead first={mine.length === 0} title={words.toJoin} /> : null}
      <Rows
        groups={others}
        draw={(group) => <JoinGroupRow {...rowOf(group)} busy={group.id === joiningId} />}
      />
    </View>
  );
}
