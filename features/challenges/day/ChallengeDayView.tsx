/*
 * Chooses which screen a person gets for a challenge, and draws three of them: the closed door,
 * the sign-up and the look back. Data flows from the query through a correction for days that have
 * passed since it was fetched, unless a challenge is being held over midnight, which then takes
 * its place. The result goes with a shared top bar to one view. The order of the checks matters:
 * creator first, then access, then phase.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { CHECKIN_LATE_MS } from '@/contract/agreed/waits';
import type { Challenge } from '@/contract/challenge';
import { platformTime } from '@/core/clock/platformTime';
import { useTimely } from '@/core/clock/useTimely';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { dotted } from '@/core/format/dotted';
import { shortDateInIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { batchesQuery } from '@/core/queries/batches';
import { challengeQuery } from '@/core/queries/challenges';
import { isShareable } from '@/features/share/isShareable';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { useAtMoment } from '@/kit/useAtMoment';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { dayEnd, dayNumber, daysLater, nextRun, phaseOf } from '../challengeRules';
import { progressLine } from '../progressLine';
import { Board, CertificateButton, Cover, Posts, Rules } from './challengeBlocks';
import { CreatorRun } from './CreatorRun';
import { daySteps } from './daySteps';
import { MemberChallengeDay, type ViewProps } from './MemberChallengeDay';
import { OtherChallenges } from './OtherChallenges';
import { SentEarlier } from './SentEarlier';
import { useSignUp } from './useSignUp';

interface ChallengeDayViewProps {
  communityId: string;
  challengeId: string;
  openCheckin?: boolean;
}

/**
 * Group join modes that put no request or payment in the way. Anything else closes the challenge
 * to those outside the group, unless it is over.
 */
const JOINED_AT_ONCE = ['open', 'link'];

/** A challenge: to sign up for, to do day by day, or to look back at. Its creator runs it here. */
export function ChallengeDayView({ communityId, challengeId, openCheckin = false }: ChallengeDayViewProps) {
  const back = usePaneBack();
  const mine = useMine(communityId);
  const { data, dataUpdatedAt, error, refetch } = useQuery(challengeQuery(communityId, challengeId));
  // Fetches anew when the loaded day ends. There is no moment to wait for until data is in.
  useAtMoment(data && dayEnd(data), () => void refetch());
  // Gives 0 without data, whatever the time, so the difference taken below is then 0 as well.
  const dayAt = (time: number) => (data ? dayNumber(data.runStartsAt, time) : 0);
  // Without a network, yesterday's "done" would cost a member today, and with it the certificate.
  const passed = useTimely((now) => dayAt(now) - dayAt(platformTime(dataUpdatedAt)));
  // Whoever checks in over midnight does so for the day on which they began.
  const [held, hold] = useState<Challenge | null>(null);
  // The held copy counts until CHECKIN_LATE_MS after its own day ends. After that the view goes
  // back to the query's data by itself, even if nobody clears the hold.
  const isHeld = useTimely((now) => held !== null && now < dayEnd(held) + CHECKIN_LATE_MS);
  // A held challenge wins over fresher data, so the refetch at midnight can't move a check-in to
  // the next day halfway. Otherwise the data is moved on by the days passed: fetched on day 3 and
  // looked at on day 4, it goes through daysLater with 1.
  const challenge = isHeld ? held : data && daysLater(data, passed);
  const share = useShareItem(communityId);
  const words = useStrings().growth.challenge;
  const top = (
    <SubTop
      title={challenge?.title ?? words.title}
      subtitle={dotted(challenge?.groupName, mine?.name)}
      onBack={back}
      right={
        share && challenge && isShareable('challenge', challenge.status) ? (
          <TopButton
            kitIcon="shareArrow"
            label={words.share}
            onPress={() => void share({ slug: 'challenge', id: challenge.id, title: challenge.title })}
          />
        ) : null
      }
    />
  );
  // Only reached with nothing to show. If a refetch fails while older data is there, that data
  // stays on screen instead of the error.
  if (!challenge)
    return (
      <ProgramActionScreen top={top}>
        {error ? (
          <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
        ) : (
          <SkeletonList variant="row" count={4} />
        )}
      </ProgramActionScreen>
    );
  const view = { challenge, top };
  // Comes before the checks on group and phase, so a creator gets the running view in each phase
  // and whether or not they are in the group.
  if (mayIn(mine, 'creator')) return <CreatorRun {...view} />;
  const phase = phaseOf(challenge);
  // Being in the group is enough, whatever its join mode. An outsider is let through for 'open'
  // and 'link', and stopped for 'approval', 'invite' or 'payment'.
  const isClosed = !challenge.me.inGroup && !JOINED_AT_ONCE.includes(challenge.groupJoinMode);
  // Nobody asks, or pays, to get into what is over.
  const isOver = phase === 'ended' && !nextRun(challenge);
  // An outsider to a paid group whose challenge ended with no next run passes this line and gets
  // the look back. With a next run ahead, they still meet the closed door.
  if (isClosed && !isOver) return <ChallengeOutside {...view} />;
  if (phase === 'running' && challenge.me.inGroup)
    return <MemberChallengeDay {...view} openCheckin={openCheckin} hold={hold} />;
  // What is left is either over, or can be signed up for. That includes a running challenge seen
  // by someone who may join but isn't in the group yet.
  return phase === 'ended' ? <ChallengeEnded {...view} /> : <ChallengeSignUp {...view} />;
}

/** The group asks to be asked, or paid, first. */
function ChallengeOutside({ challenge, top }: ViewProps) {
  const router = useRouter();
  const words = useStrings().whatsOn;
  const { communityId, groupId, groupName, groupJoinMode, title } = challenge;
  // Splits the closed modes in two: those where one asks, and the rest, which get the wording for
  // a paid group.
  const asks = groupJoinMode === 'approval' || groupJoinMode === 'invite';
  // One gets into the chat of a class by joining the class.
  const { data: batches, isLoading } = useQuery(batchesQuery(communityId));
  // Matches on the group, since a class is tied to its chat by groupId. Nothing is found while the
  // batches load, or when the group belongs to no class.
  const batch = batches?.find((each) => each.groupId === groupId);
  // The class's page if there is one, else the group's about page. While loading this already
  // points at the group, which is why the button waits.
  const page = batch ? `batches/${batch.id}` : `groups/${groupId}/about`;
  return (
    <ProgramActionScreen top={top}>
      <Cover challenge={challenge} />
      <EmptyState
        kitIcon="lock"
        title={title}
        body={words.challengeOutside(groupName, groupJoinMode === 'payment')}
        // Until it is known where the way in is, a press would end at a page that outsiders don't have.
        action={isLoading ? null : asks ? words.askToJoin(groupName) : words.paidGroupShort(groupName)}
        onAction={() => router.push(toHref(`/community/${communityId}/${page}`))}
      />
      <CertificateButton challenge={challenge} />
    </ProgramActionScreen>
  );
}

function ChallengeSignUp({ challenge, top }: ViewProps) {
  const words = useStrings().growth.challenge;
  // One mutation serves both directions: the button passes the opposite of the present state, true
  // to sign up and false to withdraw.
  const change = useSignUp(challenge);
  const { me, signedUp, startsAt, days, today } = challenge;
  // Who is not in the group yet has nothing to do today, even when the others are on their way.
  const steps = daySteps(challenge, words).filter(({ state }) => state === 'next');
  // Day 1 is the first, so a value below 1 means it hasn't begun and the start date is shown. On
  // day 3 of 7 it becomes the day count instead. Once signed up, "you are in" takes over the title
  // and this moves into the text.
  const begins = today < 1 ? words.notStarted(shortDateInIndia(startsAt)) : words.dayOf(today, days);
  return (
    <ProgramActionScreen
      top={top}
      bar={
        <Button
          send
          variant={me.signedUp ? 'secondary' : 'primary'}
          title={me.signedUp ? words.withdraw : words.signUp}
          loading={change.isPending}
          onPress={() => change.mutate(!me.signedUp)}
        />
      }
    >
      <Cover challenge={challenge} />
      <Note
        kitIcon={me.signedUp ? 'check' : 'cal'}
        tone={me.signedUp ? 'mint' : 'accent'}
        title={me.signedUp ? words.youAreIn : begins}
        text={dotted(me.signedUp && begins, words.length(days), words.signedUp(signedUp))}
      />
      {steps.length > 0 ? (
        <Card>
          <StepLine flushEnd steps={steps} />
        </Card>
      ) : null}
      <Rules challenge={challenge} />
    </ProgramActionScreen>
  );
}

/**
 * Shows more the closer someone was to it. The board is for those in the group or who took part,
 * so a participant who has left still sees it, while posts need present membership.
 */
function ChallengeEnded({ challenge, top }: ViewProps) {
  const words = useStrings().growth.challenge;
  const { days, me } = challenge;
  // Someone who never joined has no days of their own to look back on, so the list stays empty and
  // its card isn't drawn.
  const steps = me.joined ? daySteps(challenge, words) : [];
  return (
    <ProgramActionScreen top={top}>
      <EmptyState
        kitIcon="trophy"
        title={me.joined ? words.youDid(me.completedDays.length, days) : words.ended}
        body={progressLine(challenge, words)}
      />
      <CertificateButton challenge={challenge} />
      {steps.length > 0 ? (
        <Card>
          <StepLine flushEnd steps={steps} />
        </Card>
      ) : null}
      <SentEarlier challenge={challenge} />
      {me.inGroup || me.joined ? <Board challenge={challenge} /> : null}
      {me.inGroup ? <Posts challenge={challenge} /> : null}
      <OtherChallenges challenge={challenge} />
    </ProgramActionScreen>
  );
}
