/*
 * Lets a person join a group or ask to, and otherwise tells them why they cannot. The standing
 * decides first whether a try is possible; only then does closedBecause look for an obstacle in
 * the group itself. Foot, note and answer field all follow from those two results. A successful
 * try either stays here as a sent request or moves on to the group.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import { joinGroup } from '@/core/communities/joinGroup';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { dayLabel } from '@/features/cards/niche/horoscopeDates';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { success } from '@/kit/feedback';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { GroupFrame } from '../GroupFrame';
import { groupHref, groupPageHref } from '../groupHref';
import { GroupIdentity } from '../GroupIdentity';
import { noteRequestSent } from '../noteRequestSent';
import { JoinAnswer } from './JoinAnswer';
import { JoinError } from './JoinError';
import { type GroupShare, ShareGroupButton } from './ShareGroupButton';
import { applyByOf, closedBecause, isFull, mustWait, type Standing } from './standing';
import { StandingNote } from './StandingNote';

interface JoinFormProps {
  group: Group;
  /** Those that bring it along. */
  plans: Group[];
  standing: Standing;
  now: number;
  communityName: string;
  creatorName: string;
  share: GroupShare;
}

/** Joins a group or asks to, and says where an earlier try stands. */
export function JoinForm({ group, plans, standing, now, communityName, creatorName, share }: JoinFormProps) {
  const { joinGroup: words, p17Groups, chat } = useStrings();
  const router = useRouter();
  const { communityId, id, joinMode, joinQuestion } = group;
  const [answer, setAnswer] = useState('');
  // The guard sees the trimmed answer, so one made of spaces reaches it as empty. Someone who is
  // in or pending has nothing left to send, hence the switch.
  const guard = useLeaveGuard(answer.trim(), {
    disabled: standing.kind === 'in' || standing.kind === 'pending',
  });
  // The answer is sent as typed; the trimming above serves the guard alone.
  const join = useMutation({ mutationFn: () => joinGroup(communityId, id, answer) });
  const send = () =>
    join.mutate(undefined, {
      onSuccess({ outcome, groupId }) {
        // Released before navigating, as the typed answer is still in state and could hold the
        // person on this page.
        guard.release();
        if (outcome === 'active') success();
        // A request awaiting approval stays on this page. Other outcomes lead to the group, with
        // the flag set when payment is still due.
        if (outcome === 'pending_approval') noteRequestSent();
        else if (groupId) router.replace(groupHref(communityId, groupId, outcome === 'payment_required'));
      },
    });

  const isIn = standing.kind === 'in';
  // True for none and for a refusal whose wait is over.
  const mayTry = !isIn && standing.kind !== 'pending' && !mustWait(standing);
  // The key holds the group's id, which keeps drafts of different groups apart. Without a possible
  // try there is no key.
  useKeptForm(mayTry ? `join.${id}` : undefined, { answer }, (kept) => setAnswer(kept.answer));
  // Asked only for those who may try, so a member of a full group is not told that it is full.
  const closed = mayTry ? closedBecause(group, now) : null;
  const asks = joinMode === 'approval';
  const lastDay = applyByOf(group);
  // The spread comes first so that the three texts built from this group's data win over it.
  const whyClosed = {
    ...words.closed,
    synced: words.comesWith(plans.map(({ name }) => `“${name}”`)),
    full: chat.full.body,
    late: lastDay && p17Groups.application.emptyClosed(dayLabel(lastDay)),
  };

  // closedBecause reports invite before it looks at the seats. An invite group with 20 of 20
  // members therefore keeps the invite note, but its button says full.
  let foot = null;
  if (isIn)
    foot = (
      <Button
        title={p17Groups.application.openGroup}
        onPress={() => router.replace(groupHref(communityId, id))}
      />
    );
  else if (closed === 'full' || (closed === 'invite' && isFull(group)))
    foot = <Button disabled title={chat.full.word} />;
  else if (mayTry && !closed)
    foot = <Button send title={asks ? words.ask : words.join} loading={join.isPending} onPress={send} />;

  return (
    <GroupFrame
      title={words.title}
      sub={communityName}
      right={<ShareGroupButton share={share} />}
      foot={foot}
    >
      <GroupIdentity group={group} />
      {closed ? (
        <Note kitIcon="lock" tone="meta" text={whyClosed[closed]} />
      ) : (
        <StandingNote
          standing={standing}
          creatorName={creatorName}
          onSeeApplication={() => router.push(groupPageHref(communityId, id, 'application'))}
        />
      )}
      {mayTry && !closed && asks ? (
        <JoinAnswer
          label={joinQuestion ? words.asks(creatorName, joinQuestion) : words.why}
          value={answer}
          onChange={setAnswer}
        />
      ) : null}
      {join.error && !isIn && standing.kind !== 'pending' ? <JoinError error={join.error} /> : null}
      {isIn || group.mastermind || closed === 'archived' ? null : (
        <Note icon="info" title={words.otherWays} text={words.otherWaysHint} />
      )}
    </GroupFrame>
  );
}
