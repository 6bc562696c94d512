import { useQuery, useQueryClient } from '@tanstack/react-query';
import { Redirect } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TestDetail } from '@/contract/tests';
import { useDay, useTimely } from '@/core/clock/useTimely';
import { dotted } from '@/core/format/dotted';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { samplesQuery, testDetailQuery, testsQuery } from '@/core/queries/tests';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { useMutation } from '@/core/writes/useMutation';
import { useConnectivity } from '@/device/connectivity';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { isMissing } from '@/shell/LoadFailed';
import { toHref } from '@/shell/toHref';

import { PracticeRow } from '../frame/PracticeRow';
import { refusal } from '../frame/refusal';
import { StatePill, TestKindTag } from '../frame/rows';
import { dayDate, factsLine, markLabel, num, soonLabel } from '../frame/testLabels';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { nextRankedTest } from './nextRankedTest';
import { sendKept } from '../take/answerSaver';
import { askOrGoOn } from '../take/keptRun';
import { subjectNames } from './subjectNames';
import { untilTurn } from './untilTurn';
import { useGo } from './useGo';

interface ViewProps {
  d: TestDetail;
}

/** A test as a member meets it: to take, running, taken, to come or missed. */
export function TestPage({ testId }: { testId: string }) {
  const { communityId, staff, ready } = useTestsCtx();
  const words = useStrings().tests;
  const query = useQuery({
    ...testDetailQuery(communityId, testId),
    enabled: ready,
    refetchInterval: ({ state }) => untilTurn(state.data),
  });
  const list = useQuery({ ...testsQuery(communityId), enabled: isMissing(query.error) });
  const d = query.data;
  if (staff && d && !d.asTaker)
    return <Redirect href={toHref(`/community/${communityId}/tests/${testId}/manage`)} />;
  // Whoever is out of its group by now still has their result.
  const result = list.data?.find(({ id }) => id === testId)?.lastAttemptId;
  if (!d && result) return <Redirect href={toHref(`/community/${communityId}/tests/result/${result}`)} />;
  if (!d)
    return (
      <CoursePageFrame header={<TestsBar title={words.title} />}>
        {query.error && !list.isLoading ? (
          <TestsFailed error={query.error} onRetry={query.refetch} />
        ) : (
          <SkeletonList variant="row" count={3} />
        )}
      </CoursePageFrame>
    );
  if (d.inProgressAttemptId) return <Resume d={d} />;
  if (d.myAttempts.some(({ submittedAt }) => submittedAt))
    return <Taken d={d} isGone={isMissing(query.error)} />;
  if (!d.locked && d.state === 'upcoming') return <NotOpen d={d} />;
  if (d.locked || d.state !== 'closed') return <BeforeStart d={d} />;
  return <Missed d={d} />;
}

function Bar({ d, share = true }: ViewProps & { share?: boolean }) {
  const words = useStrings().tests;
  return (
    <TestsBar
      title={d.title}
      section={d.seriesProductId ? words.series : words.title}
      right={
        share ? (
          <TopButton
            kitIcon="shareArrow"
            label={words.shareResult}
            onPress={() => void shareOrCopy({ message: d.title })}
          />
        ) : null
      }
    />
  );
}

/** Questions, time, marks and subjects; before it opens also when it closes. */
function Facts({ d }: ViewProps) {
  const locale = useLocale();
  const now = useDay();
  const words = useStrings().tests;
  const names = subjectNames(d.subjects);
  // Whoever begins shortly before a test closes has only until then.
  const time = useTimely((moment) =>
    words.minutes(
      d.state === 'open' && d.closesAt
        ? Math.min(d.durationS, (Date.parse(d.closesAt) - moment) / 1000)
        : d.durationS,
    ),
  );
  return (
    <Stack>
      <View style={styles.tags}>
        <TestKindTag daily={d.kind === 'daily_quiz'} />
        <StatePill test={d} />
      </View>
      <Card kind="list" divided>
        <Row
          leading={<KitTile icon="file" tone="blue" />}
          title={words.questions(d.questionCount)}
          meta={names || null}
          wrap
        />
        <Row leading={<KitTile icon="timer" tone="orange" />} title={time} meta={words.timeMeta} wrap />
        <Row
          leading={<KitTile icon="check" tone="green" />}
          title={markLabel(d.marking, words)}
          meta={words.maxScore(num(d.maxScore))}
        />
        {d.state === 'upcoming' && d.closesAt ? (
          <Row
            leading={<KitTile icon="cal" tone="violet" />}
            title={words.openTill(soonLabel(d.closesAt, locale, now))}
            wrap
          />
        ) : null}
      </Card>
    </Stack>
  );
}

function Resume({ d }: ViewProps) {
  const { communityId } = useTestsCtx();
  const client = useQueryClient();
  const strings = useStrings();
  const words = strings.tests;
  const go = useGo(d);
  const attemptId = d.inProgressAttemptId;
  useEffect(() => {
    if (attemptId) void sendKept({ communityId, attemptId });
  }, [communityId, attemptId]);
  // It may be over by now: taking it would begin another try.
  async function whereTo() {
    const now = await client.fetchQuery({ ...testDetailQuery(communityId, d.id), staleTime: 0 });
    const last = now.myAttempts.findLast(({ submittedAt }) => submittedAt);
    return last && !now.inProgressAttemptId ? () => go.result(last.id) : () => go.take();
  }
  const resume = useMutation({
    mutationFn: () => askOrGoOn(d.id, whereTo, () => () => go.take()),
    onSuccess: (open) => open(),
    onError: (error) => showToast(refusal(strings, error, words.startFailed), { tone: 'failed' }),
  });
  const isOffline = useConnectivity(({ offline }) => offline);
  return (
    <CoursePageFrame
      tabBar="community"
      header={<Bar d={d} />}
      bar={<Button send title={words.resume} loading={resume.isPending} onPress={() => resume.mutate()} />}
    >
      <Note
        kitIcon="timer"
        tone="gold"
        title={words.running}
        text={isOffline ? words.countsInTime : words.runningBody}
      />
      <Facts d={d} />
    </CoursePageFrame>
  );
}

/** `isGone`: it was taken back since it was read last. */
function Taken({ d, isGone }: ViewProps & { isGone: boolean }) {
  const locale = useLocale();
  const words = useStrings().tests;
  const go = useGo(d);
  const taken = d.myAttempts.filter(({ submittedAt }) => submittedAt);
  const last = taken.at(-1);
  const best = d.myBest ?? d.mine;
  const score = best?.score ?? null;
  return (
    <CoursePageFrame
      header={<Bar d={d} />}
      bar={last ? <Button title={words.seeResult} onPress={() => go.result(last.id)} /> : null}
    >
      <EmptyState
        kitIcon="check"
        title={score === null ? words.scoreLater : words.scoreOf(num(score), num(d.maxScore))}
        body={
          score === null
            ? d.closesAt && words.scoreOn(dayDate(d.closesAt, locale))
            : best?.rank
              ? words.rankOf(best.rank, d.rankedAttempts)
              : words.taken
        }
      />
      {isGone ? null : (
        <Card kind="list" divided>
          <Row
            chevron
            leading={<KitTile icon="trophy" tone="gold" />}
            title={words.ranks}
            meta={d.topScore === null ? null : words.top(num(d.topScore))}
            onPress={go.ranks}
          />
          {d.locked ? null : <PracticeRow onPress={() => go.take(true)} />}
        </Card>
      )}
      {taken.length > 1 ? <SectionLabel text={words.attempts} /> : null}
      {taken.length > 1 ? (
        <Card kind="list" divided>
          {taken.map((attempt) => (
            <Row
              key={attempt.id}
              chevron
              title={words.attemptNo(attempt.attemptNo)}
              meta={dotted(
                attempt.submittedAt && dayDate(attempt.submittedAt, locale),
                attempt.score !== null && num(attempt.score),
              )}
              onPress={() => go.result(attempt.id)}
            />
          ))}
        </Card>
      ) : null}
    </CoursePageFrame>
  );
}

function NotOpen({ d }: ViewProps) {
  const locale = useLocale();
  const now = useDay();
  const words = useStrings().tests;
  return (
    <CoursePageFrame tabBar="community" header={<Bar d={d} />}>
      <EmptyState
        kitIcon="clock"
        title={d.opensAt ? words.opensOn(soonLabel(d.opensAt, locale, now)) : words.upcoming}
        body={words.opensBody}
      />
      <Facts d={d} />
      {d.instructions ? <Note kitIcon="info" text={d.instructions} /> : null}
    </CoursePageFrame>
  );
}

function BeforeStart({ d }: ViewProps) {
  const words = useStrings().tests;
  const go = useGo(d);
  const { communityId } = useTestsCtx();
  const hasSamples = useQuery(samplesQuery(communityId, d.id)).data?.length !== 0;
  return (
    <CoursePageFrame
      header={<Bar d={d} />}
      bar={
        d.locked ? (
          <Button send title={words.buySeries} disabled={!d.series} onPress={go.buy} />
        ) : (
          <Button
            send
            title={words.start}
            whyNot={d.state !== 'open' && words[d.state]}
            onPress={() => go.take()}
          />
        )
      }
    >
      {d.asTaker?.ranked === false ? null : (
        <PurposeLine text={d.locked ? words.lockedLine : words.startLine} />
      )}
      <Facts d={d} />
      {d.instructions ? <Note kitIcon="info" text={d.instructions} /> : null}
      {d.rankAfterClose ? <Note kitIcon="chart" tone="meta" text={words.rankLater} /> : null}
      {d.details ? <RichDetails source={d.details} /> : null}
      {hasSamples || d.rankedAttempts > 0 ? (
        <Card kind="list" divided>
          {hasSamples ? (
            <Row
              chevron
              leading={<KitTile icon="eye" tone="teal" />}
              title={words.samples}
              meta={words.samplesLine}
              onPress={go.samples}
            />
          ) : null}
          {d.rankedAttempts > 0 ? (
            <Row
              chevron
              leading={<KitTile icon="trophy" tone="gold" />}
              title={words.ranks}
              meta={words.takenBy(d.rankedAttempts)}
              onPress={go.ranks}
            />
          ) : null}
        </Card>
      ) : null}
    </CoursePageFrame>
  );
}

function Missed({ d }: ViewProps) {
  const { communityId } = useTestsCtx();
  const locale = useLocale();
  const {
    tests,
    nicheA: { tests: words },
  } = useStrings();
  const go = useGo(d);
  const next = nextRankedTest(useQuery(testsQuery(communityId)).data ?? [], d);
  const startNext = () => next && go.test(next.id);
  return (
    <CoursePageFrame tabBar="community" header={<Bar d={d} share={false} />}>
      <EmptyState
        kitIcon="timer"
        title={words.missedTitle}
        body={words.missedBody(d.closesAt ? dayDate(d.closesAt, locale) : '', d.rankedAttempts)}
      />
      {d.rankedAttempts > 0 ? <SectionLabel text={words.stillOpen} /> : null}
      {d.rankedAttempts > 0 ? (
        <Card kind="list">
          <Row
            leading={<KitTile icon="trophy" tone="gold" />}
            title={words.finalRanks}
            meta={d.topScore === null ? null : words.topScore(num(d.topScore))}
            right={<Button variant="mini" title={words.see} onPress={go.ranks} />}
            onPress={go.ranks}
          />
        </Card>
      ) : null}
      {next ? <SectionLabel text={words.nextRanked} /> : null}
      {next ? (
        <Card kind="list">
          <Row
            leading={<KitTile icon="cal" tone="green" />}
            title={next.title}
            meta={next.closesAt ? words.openNowTill(dayDate(next.closesAt, locale)) : words.openNow}
            right={<Button variant="mini" miniTone="p" title={words.start} onPress={startNext} />}
            onPress={startNext}
          />
        </Card>
      ) : null}
      {!next && d.rankedAttempts === 0 ? <Note kitIcon="info" text={tests.errors['tests.closed']} /> : null}
      {/* It may have been paid for. */}
      <Card kind="list">
        <PracticeRow isFirst onPress={() => go.take(true)} />
      </Card>
      <Note kitIcon="file" tone="meta" text={factsLine(d, tests)} />
    </CoursePageFrame>
  );
}

const styles = StyleSheet.create({ tags: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
