import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import type { GiveawayInfo } from '@/contract/giveaways';
import { joinGroup } from '@/core/communities/joinGroup';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { useMutation } from '@/core/writes/useMutation';
import { GiveawayResultRows } from '@/features/cards/giveaways/GiveawayResult';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { GiveawayFacts } from './GiveawayFacts';

/** "join": only members of its group can enter. "over": ended, and not drawn yet. */
export type MemberState = 'join' | 'open' | 'over' | 'drawn';

interface GiveawayMemberStateProps {
  state: MemberState;
  d: GiveawayInfo;
  communityId: string;
  onBack: () => void;
  /** Shows how the winners were drawn. */
  onSeeDraw: () => void;
  /** What can be done while it is open. */
  bar?: ReactNode;
  children?: ReactNode;
}

/** The page of a giveaway as a member meets it. */
export function GiveawayMemberState(props: GiveawayMemberStateProps) {
  const { state, d, communityId, onBack, onSeeDraw, bar, children } = props;
  const router = useRouterHere();
  const { community, shareItem } = useStrings();
  const words = community.giveMember;
  const share = useShareItem(communityId);
  const group = useQuery(groupsQuery(communityId)).data?.find(({ id }) => id === d.groupId);
  const isPaid = group?.joinMode === 'payment';
  const join = useMutation({
    // The group wants to be asked, or paid, first.
    mutationFn: async () => group?.joinMode === 'open' && (await joinGroup(communityId, d.groupId)).outcome,
    onSuccess: (outcome) =>
      outcome === 'active' || router.push(toHref(`/community/${communityId}/groups/${d.groupId}/about`)),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const canShare = share && (state === 'open' || state === 'join');
  const joins = state === 'join';
  return (
    <ProgramActionScreen
      top={
        <SubTop
          title={d.title}
          subtitle={d.groupName}
          onBack={onBack}
          right={
            canShare ? (
              <TopButton
                kitIcon="shareArrow"
                label={`${shareItem.share}, ${d.title}`}
                onPress={() => void share({ slug: 'giveaway', id: d.id, title: d.title })}
              />
            ) : null
          }
        />
      }
      sum={joins ? words.thenEnter : undefined}
      amount={joins && !isPaid ? words.free : undefined}
      bar={
        joins ? (
          <Button
            kitIcon="users"
            title={words.join(d.groupName)}
            loading={join.isPending}
            onPress={() => join.mutate()}
          />
        ) : (
          bar
        )
      }
    >
      {state === 'drawn' ? <Outcome d={d} /> : null}
      <GiveawayFacts d={d} />
      {children}
      {joins ? (
        <Card>
          <Text tone="muted">{words.onlyMembers(d.groupName)}</Text>
        </Card>
      ) : null}
      {state === 'drawn' ? (
        <Card style={{ gap: 12 }}>
          {d.winners.length ? (
            <GiveawayResultRows winners={d.winners} communityId={communityId} giveawayId={d.id} />
          ) : (
            <Text>{words.noWinner}</Text>
          )}
          <Button variant="mini" title={words.seeDraw} onPress={onSeeDraw} />
        </Card>
      ) : null}
    </ProgramActionScreen>
  );
}

function Outcome({ d }: { d: GiveawayInfo }) {
  const words = useStrings().community.giveMember;
  if (d.winners.some(({ isMe }) => isMe))
    return (
      <Note kitIcon="trophy" tone="gold" title={words.youWon} text={words.youWonBody(d.prize ?? d.title)} />
    );
  return d.myEntry ? (
    <Note kitIcon="gift" tone="meta" title={words.notThisTime} text={words.notThisTimeBody} />
  ) : null;
}
