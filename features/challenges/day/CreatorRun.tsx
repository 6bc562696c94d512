/*
 * Shows a challenge to the person who runs it, with its state, its numbers and the buttons that
 * change that state. The phase, worked out from the challenge and a possible next run, decides
 * which buttons, note and strip appear. Publishing, ending and going on share one mutation, whose
 * answer replaces the cached challenge before the community's lists are fetched anew.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { ChallengeChange } from '@/contract/challenge';
import { useTimely } from '@/core/clock/useTimely';
import { shortDateInIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { challengeQuery, challengesKey } from '@/core/queries/challenges';
import { useMutation } from '@/core/writes/useMutation';
import { showPublished } from '@/features/share/published/showPublished';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { StatTiles } from '@/kit/cards/StatTiles';
import { showToast } from '@/kit/dialogs/showToast';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { changeChallenge } from '../challengeCalls';
import { earlyEnd, nextRun, phaseOf, postedIn } from '../challengeRules';
import { confirmEnd } from '../confirmEnd';
import { progressLine } from '../progressLine';
import { Board, Cover, Posts, Rules, Today } from './challengeBlocks';
import { ChallengeStrip } from './ChallengeStrip';
import type { ViewProps } from './MemberChallengeDay';

/** As its creator runs it. */
export function CreatorRun({ challenge, top }: ViewProps) {
  const router = useRouter();
  const client = useQueryClient();
  const strings = useStrings();
  const words = strings.growth.challenge;
  const { communityId, id, today, participants, signedUp, checkedInToday } = challenge;
  // A next run outweighs phaseOf: the challenge then counts as upcoming, so the note gives the
  // date of that run, the strip is hidden and ending stays possible.
  const again = nextRun(challenge);
  // The texts in words.status have no entry of their own for running, which is why the note below
  // looks that phase up as published.
  const phase = again ? 'upcoming' : phaseOf(challenge);
  // Since the buttons share this mutation, each of them shows as loading while any one change is
  // under way.
  const change = useMutation({
    mutationFn: (sent: ChallengeChange) => changeChallenge({ communityId, challengeId: id }, sent),
    onSuccess(saved, sent) {
      // The answer goes straight into this challenge's entry, so the page changes at once; the
      // invalidation then brings the lists into line.
      client.setQueryData(challengeQuery(communityId, id).queryKey, saved);
      void client.invalidateQueries({ queryKey: challengesKey(communityId) });
      // Going on after an early end also sends the status published, but together with endedAt.
      // Only a first publishing, without it, opens the view for sharing.
      if (sent.status === 'published' && !sent.endedAt)
        showPublished({ slug: 'challenge', id, postedIn: postedIn(saved) });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // The change is handed to confirmEnd as a callback, so nothing is sent from here directly.
  const end = () => confirmEnd(challenge, strings, () => change.mutate({ status: 'ended' }));
  // Depends on the time as well as on the challenge, hence useTimely. The value does two jobs: it
  // decides whether the button for going on appears, and it is sent back with that change.
  const endedAt = useTimely((now) => earlyEnd(challenge, now));
  const starts = shortDateInIndia(again ?? challenge.startsAt);
  // A draft that already stands at day 3, say, has missed its start, and the note says so instead
  // of announcing one. A weekly challenge is left out of this and keeps the ordinary text for
  // drafts.
  const isLateDraft = phase === 'draft' && today > 1 && !challenge.repeatWeekly;
  const edit = () => router.push(toHref(`/community/${communityId}/growth/challenges/${id}/edit`));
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
              onPress={() => change.mutate({ status: 'published' })}
            />
          ) : null}
          {endedAt ? (
            <Button
              variant="secondary"
              title={words.goOn}
              loading={change.isPending}
              onPress={() => change.mutate({ status: 'published', endedAt })}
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
          isLateDraft
            ? words.creator.passed(starts)
            : again || phase === 'draft'
              ? words.notStarted(starts)
              : progressLine(challenge, words)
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
      <Today challenge={challenge} />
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
