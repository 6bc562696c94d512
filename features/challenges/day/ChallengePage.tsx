/*
 * Leads a person to one of five views of a challenge: running it as its creator, being kept
 * outside, taking part today, looking back or signing up. The page loads the challenge, builds the
 * top bar once and passes both down, so the views do no loading of the challenge themselves. The
 * creator's view can change the status, and writes the answer back into the same query that feeds
 * the page. That redraws the page in its new phase without waiting for another fetch.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { challengeQuery, challengesKey } from '@/core/queries/challenges';
import { useMutation } from '@/core/writes/useMutation';
import { isShareable } from '@/features/share/isShareable';
import { showPublished } from '@/features/share/published/showPublished';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { StatTiles } from '@/kit/cards/StatTiles';
import { showToast } from '@/kit/dialogs/showToast';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { changeChallenge } from '../challengeCalls';
import { lastDay, phaseOf } from '../challengeRules';
import { Board, Cover, Posts, Rules } from './challengeBlocks';
import { ChallengeDay, type ViewProps } from './ChallengeDay';
import { ChallengeStrip } from './ChallengeStrip';
import { daySteps } from './daySteps';
import { useSignUp } from './useSignUp';

interface ChallengePageProps {
  communityId: string;
  challengeId: string;
  /**
   * Reaches only the day view. In the other views it has no effect.
   */
  openCheckin?: boolean;
}

/** A challenge: to sign up for, to do day by day, or to look back at. Its creator runs it here. */
export function ChallengePage({ communityId, challengeId, openCheckin = false }: ChallengePageProps) {
  const back = usePaneBack();
  // Undefined when the community isn't among the viewer's own, or the list isn't there yet. The
  // name is then missing from the subtitle, and the creator check below fails, so the page goes on
  // as for a member.
  const mine = useMyCommunities().all.find(({ id }) => id === communityId);
  const { data: challenge, error, refetch } = useQuery(challengeQuery(communityId, challengeId));
  // The button needs three things: a share function, a loaded challenge, and a status that may be
  // shared. If one is missing, the right side stays empty.
  const share = useShareItem(communityId);
  const words = useStrings().growth.challenge;
  // Made before the challenge is known, so it also serves the loading and failed states, with a
  // general title until the real one arrives.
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
  // Error and skeleton appear only while there is no challenge. A failed refetch leaves the last
  // loaded one in view.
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
  // Tested first, so that neither group membership nor phase can take the controls away from the
  // creator.
  if (mine?.role === 'creator') return <Run {...view} />;
  // Every join mode but 'open' counts as closed here for someone who isn't in the group.
  const isClosed = !challenge.me.inGroup && challenge.groupJoinMode !== 'open';
  // Comes before the phase, so an outsider to a closed group gets this view whether the challenge
  // is ahead, running or over.
  if (isClosed) return <Outside {...view} />;
  const phase = phaseOf(challenge);
  // Taking part today needs both a running challenge and membership of the group. Someone outside
  // an open group falls through to the sign-up, even with the challenge under way.
  if (phase === 'running' && challenge.me.inGroup)
    return <ChallengeDay {...view} openCheckin={openCheckin} />;
  // Two outcomes remain: the look back once it has ended, and the sign-up for anything else.
  return phase === 'ended' ? <Ended {...view} /> : <SignUp {...view} />;
}

/** The group asks to be asked, or paid, first. */
function Outside({ challenge, top }: ViewProps) {
  const router = useRouter();
  const words = useStrings().whatsOn;
  const { communityId, groupId, groupName, groupJoinMode, title } = challenge;
  // Picks the button's wording: asking to join for 'approval' and 'invite', the paid group's words
  // otherwise. Both lead to the group's about page.
  const asks = groupJoinMode === 'approval' || groupJoinMode === 'invite';
  return (
    <ProgramActionScreen top={top}>
      <Cover challenge={challenge} />
      <EmptyState
        kitIcon="lock"
        title={title}
        body={words.challengeOutside(groupName, groupJoinMode === 'payment')}
        action={asks ? words.askToJoin(groupName) : words.paidGroupShort(groupName)}
        onAction={() => router.push(toHref(`/community/${communityId}/groups/${groupId}/about`))}
      />
    </ProgramActionScreen>
  );
}

function SignUp({ challenge, top }: ViewProps) {
  const words = useStrings().growth.challenge;
  // The same hook serves signing up and withdrawing. The button sends the opposite of me.signedUp,
  // and is loading until the change has settled.
  const change = useSignUp(challenge);
  // The note turns on me.signedUp as well: the start date is its title until the member is in, and
  // then gives way to "you are in".
  const { me, signedUp, startsAt, days } = challenge;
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
        title={me.signedUp ? words.youAreIn : words.notStarted(shortDate(startsAt))}
        text={dotted(words.length(days), words.signedUp(signedUp))}
      />
      <Card>
        <StepLine flushEnd steps={daySteps(challenge, words)} />
      </Card>
      <Rules challenge={challenge} />
    </ProgramActionScreen>
  );
}

function Ended({ challenge, top }: ViewProps) {
  const router = useRouter();
  const words = useStrings().growth.challenge;
  // The member's own part decides two things: joined changes the heading from "ended" to the days
  // they managed, and certificate decides whether there is a button at the foot at all.
  const { communityId, groupId, id, days, participants, me } = challenge;
  return (
    <ProgramActionScreen
      top={top}
      bar={
        me.certificate ? (
          <Button
            title={words.certificate}
            onPress={() =>
              router.push(toHref(`/community/${communityId}/groups/${groupId}/challenges/${id}/certificate`))
            }
          />
        ) : null
      }
    >
      <EmptyState
        kitIcon="trophy"
        title={me.joined ? words.youDid(me.completedDays.length, days) : words.ended}
        body={words.endedLine(days, participants, shortDate(lastDay(challenge)))}
      />
      <Board challenge={challenge} />
      <Posts challenge={challenge} />
    </ProgramActionScreen>
  );
}

/** As its creator runs it. */
function Run({ challenge, top }: ViewProps) {
  const router = useRouter();
  const client = useQueryClient();
  const { growth, common } = useStrings();
  const words = growth.challenge;
  const { communityId, id, today, days, participants, signedUp, checkedInToday, title } = challenge;
  // Governs what the creator may do: publish from a draft, end it while upcoming or running, and
  // only edit once it has ended.
  const phase = phaseOf(challenge);
  // Publishing and ending share this one mutation, told apart by the status passed in. Both
  // buttons therefore read the same isPending.
  const change = useMutation({
    mutationFn: (status: 'published' | 'ended') =>
      changeChallenge({ communityId, challengeId: id }, { status }),
    onSuccess(saved, status) {
      // The server's answer replaces the cached challenge, so the phase and the buttons that hang
      // on it change at once.
      client.setQueryData(challengeQuery(communityId, id).queryKey, saved);
      // The community's lists hold this challenge too, and would go on showing the old status if
      // they weren't marked stale. The refetch isn't awaited, so it doesn't keep the button
      // loading.
      void client.invalidateQueries({ queryKey: challengesKey(communityId) });
      // Ending goes through the same handler, so the status is checked to keep the publishing
      // sheet out of it.
      if (status === 'published') showPublished({ slug: 'challenge', id });
    },
    // The cache is written only on success, so after a failure the page still shows the status as
    // it was.
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const end = () =>
    confirmAction({
      title: words.endAsk(title),
      message: words.endBody,
      confirmLabel: words.end,
      cancelLabel: common.cancel,
      // The change is sent from here alone, so cancelling the question leaves the challenge
      // untouched.
      onConfirm: () => change.mutate('ended'),
    });
  const edit = () => router.push(toHref(`/community/${communityId}/growth/challenges/${id}/edit`));
  // The status words are keyed by status, where a running challenge is 'published', so that phase
  // is translated before the lookup and the others are used as they are. The text follows the
  // phase too: progress while running, a summary once ended, the start date for a draft or one
  // still ahead. The strip of days is drawn only while running.
  return (
    <ProgramActionScreen
      top={top}
      bar={
        <ButtonRow>
          <Button variant="secondary" title={words.edit} onPress={edit} />
          {phase === 'draft' ? (
            <Button
              title={words.publish}
              loading={change.isPending}
              onPress={() => change.mutate('published')}
            />
          ) : null}
        </ButtonRow>
      }
    >
      <Cover challenge={challenge} />
      <Note
        kitIcon="zap"
        tone={phase === 'running' ? 'mint' : 'meta'}
        title={words.status[phase === 'running' ? 'published' : phase]}
        text={
          phase === 'running'
            ? words.progress(today, days, participants)
            : phase === 'ended'
              ? words.endedLine(days, participants, shortDate(lastDay(challenge)))
              : words.notStarted(shortDate(challenge.startsAt))
        }
      />
      <StatTiles
        stats={[
          { label: words.signedUpShort, value: String(signedUp) },
          { label: words.takingPartShort, value: String(participants) },
          { label: words.todayShort, value: String(checkedInToday) },
        ]}
      />
      {phase === 'running' ? <ChallengeStrip run challenge={challenge} /> : null}
      <Board challenge={challenge} />
      <Posts challenge={challenge} />
      <Rules challenge={challenge} />
      {phase === 'running' || phase === 'upcoming' ? (
        <View style={styles.end}>
          <Button variant="quiet" title={words.end} loading={change.isPending} onPress={end} />
        </View>
      ) : null}
    </ProgramActionScreen>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'center' },
});
