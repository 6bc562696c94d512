/*
 * Lets a reader start or resume a daily quiz, answer it question by question and see the result,
 * all inside one card. Starting stores the attempt in local state as the run; each press sends an
 * answer, then moves on or hands the run in. Handing in makes the community's tests be read again,
 * and once the submitted attempt shows up there, its result takes the question's place. Two things
 * cut in from outside: the end of the time, which hands the run in, and a correction, which reads
 * the run again without losing the reader's place.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TestAttempt } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { ApiError } from '@/core/api/ApiError';
import { api } from '@/core/api/api';
import { keepTrying } from '@/core/boot/keepTrying';
import { useStrings } from '@/core/locale/useStrings';
import { attemptResultQuery, testDetailQuery, testsKey } from '@/core/queries/tests';
import { useMutation } from '@/core/writes/useMutation';
import { useLedTo } from '@/device/window/useLedTo';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { refusal } from '../frame/refusal';
import { TimeLeft } from '../frame/TimeLeft';
import { newsOf } from '../take/newsOf';
import { unlessGone } from '../take/unlessGone';
import { QuizAnswers } from './QuizAnswers';

interface QuizPostCardProps {
  communityId: string;
  testId: string;
}

/**
 * The offset is the server's clock minus the phone's, in milliseconds. If the server says 12:00:05
 * while the phone says 12:00:00, it is 5000, and the countdown can allow for a phone that is
 * wrong. It is taken anew with every attempt that arrives.
 */
const withOffset = (attempt: TestAttempt) => ({
  ...attempt,
  offset: Date.parse(attempt.serverNow) - Date.now(),
});

/** A daily quiz in its group's chat, answered right there. */
export function QuizPostCard({ communityId, testId }: QuizPostCardProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const client = useQueryClient();
  const { tests: words, offers } = strings;
  const test = useQuery(testDetailQuery(communityId, testId)).data;
  // An attempt without a submittedAt is still running and does not count here.
  const last = test?.myAttempts.findLast(({ submittedAt }) => submittedAt);
  // Waits for a submitted attempt; the empty id merely fills the key while the query is off.
  const result = useQuery({
    ...attemptResultQuery(communityId, last?.id ?? ''),
    enabled: Boolean(last),
  }).data;
  const [run, setRun] = useState<(TestAttempt & { offset: number }) | null>(null);
  const [at, setAt] = useState(0);
  const [isTimeUp, setTimeUp] = useState(false);
  const readAgain = () => client.invalidateQueries({ queryKey: testsKey(communityId) });
  // Takes the message for a failed connection and gives back the handler. A refusal because the
  // time is up is no failure to report: it ends the run as the countdown does. Either way the
  // tests are read again, as the server may know more than the card.
  const fail = (unreached: string) => (error: unknown) => {
    if (error instanceof ApiError && error.code === 'attempt.time_up') setTimeUp(true);
    else showToast(refusal(strings, error, unreached), { tone: 'failed' });
    void readAgain();
  };
  const start = useMutation({
    mutationFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/tests/{testId}/attempts', {
          params: { path: { communityId, testId } },
        }),
      ),
    onSuccess(attempt) {
      setRun(withOffset(attempt));
      // Goes on at the first question without a choice. A choice of 0 is the first option and
      // counts as answered, so null and undefined are tested for, not falsiness. When all are
      // answered, findIndex gives -1, which becomes 0.
      setAt(
        Math.max(
          0,
          attempt.questions.findIndex(({ choice }) => (choice ?? null) === null),
        ),
      );
    },
    onError: fail(words.startFailed),
  });
  const handIn = useMutation({
    mutationFn: (attemptId: string) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/attempts/{attemptId}/submit', {
          params: { path: { communityId, attemptId } },
        }),
      ),
    onSuccess: readAgain,
  });
  const answer = useMutation({
    // With two questions, the first answer moves from 0 to 1 and the second hands in. That hand-in
    // is awaited inside this mutation, so the options stay disabled until it is through, and its
    // failure reaches the onError below. An answer to a question that is gone is passed over, and
    // the reader moves on all the same.
    async mutationFn(choice: number) {
      const { id: attemptId, questions } = run!;
      const path = { communityId, attemptId, questionId: questions[at]!.id };
      await answerOf(
        api.PUT('/v1/communities/{communityId}/attempts/{attemptId}/answers/{questionId}', {
          params: { path },
          body: { choice, markedForReview: false },
        }),
      ).catch(unlessGone);
      if (at < questions.length - 1) return setAt(at + 1);
      return handIn.mutateAsync(attemptId);
    },
    onError: fail(words.notHandedIn),
  });
  // The platform closes it by itself, if this does not arrive.
  const endTime = useEffectEvent(() => run && handIn.mutate(run.id));
  // An answer that is on its way still counts.
  const isEnding = isTimeUp && !answer.isPending;
  // Runs when the time is up and no answer is pending, whichever comes last. The effect event sees
  // the newest run, so the run need not be a dependency that would hand in again whenever it
  // changes.
  useEffect(() => {
    if (isEnding) endTime();
  }, [isEnding]);
  // After the hand-in, the re-read tests make this run the last submitted one, and the question
  // goes.
  const isAsked = run && run.id !== last?.id && !isTimeUp;
  const question = isAsked ? run.questions[at] : undefined;
  const news = isAsked ? newsOf(test, run) : null;
  const readRun = useEffectEvent(() =>
    answerOf(
      api.GET('/v1/communities/{communityId}/attempts/{attemptId}', {
        params: { path: { communityId, attemptId: run?.id ?? '' } },
      }),
    ),
  );
  // A new piece of news starts the reading over. What keepTrying returns serves as the effect's
  // cleanup. The fresh run replaces the old one while the position stays as it is; an answer
  // without a run changes nothing.
  useEffect(
    () =>
      news
        ? keepTrying(
            () => readRun(),
            ({ run: now }) => now && setRun(withOffset(now)),
          )
        : undefined,
    [news],
  );
  // The clock runs as soon as it is asked; whoever listens hears the question, and finds what came of it behind it.
  const heading = useLedTo(question?.id ?? (run ? 'answered' : 'before'));
  // Stands below the hooks, which have to run in the same order on every render.
  if (!test) return null;
  // An attempt left open elsewhere does not hide the button: it then says resume, and the same
  // request is sent.
  const canAnswer = !last && !run && test.state === 'open' && !test.locked;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text style={[typeStyle('chip'), { color: c.primaryStrong }]}>{offers.hubV7A.dailyQuiz}</Text>
        {isAsked && run.endsAt ? (
          <TimeLeft endsAt={run.endsAt} offset={run.offset} onOver={() => setTimeUp(true)} />
        ) : null}
      </View>
      <Text ref={heading} style={[typeStyle('title'), { color: c.ink }]}>
        {question?.body ?? result?.review?.[0]?.body ?? test.title}
      </Text>
      {question ? (
        <View style={styles.options}>
          {question.options.map((option, place) => {
            // The mutation's variable is the option that was pressed, so that one alone is tinted
            // while all of them are disabled.
            const isSent = answer.isPending && answer.variables === place;
            return (
              <Press
                key={place}
                // No choice to think over: a press hands it in.
                role="button"
                feel="wide"
                accessibilityState={{ disabled: answer.isPending }}
                disabled={answer.isPending}
                onPress={() => answer.mutate(place)}
                style={[styles.option, { backgroundColor: isSent ? c.primarySoft : c.inset }]}
              >
                <Text style={[typeStyle('row'), styles.letter, { color: c.meta }]}>
                  {String.fromCharCode(65 + place)}
                </Text>
                <Text style={[typeStyle('body'), styles.words, { color: c.ink }]}>{option}</Text>
              </Press>
            );
          })}
        </View>
      ) : null}
      {result ? <QuizAnswers result={result} /> : null}
      {canAnswer ? (
        <Button
          kitIcon="timer"
          title={test.inProgressAttemptId ? words.resume : offers.hubV7A.answerNow}
          loading={start.isPending}
          onPress={() => start.mutate()}
        />
      ) : null}
      {isTimeUp ? (
        <Text role="status" style={[typeStyle('meta'), { color: c.meta }]}>
          {words.errors['attempt.time_up']}
        </Text>
      ) : null}
      {!last && !run && test.state === 'closed' ? (
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.errors['tests.closed']}</Text>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  options: { gap: 8 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: 12 },
  letter: { width: 18, fontFamily: font.rn.extrabold },
  words: { flex: 1, minWidth: 0 },
});
