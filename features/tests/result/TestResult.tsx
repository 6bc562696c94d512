import { useQuery } from '@tanstack/react-query';
import { Redirect, useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AttemptResult, AttemptReviewItem } from '@/contract/tests';
import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { attemptResultQuery, testDetailQuery } from '@/core/queries/tests';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ToolChips } from '@/kit/choices/ToolChips';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Grad } from '@/kit/pictures/Grad';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { SubjectBars } from '../frame/rows';
import { num } from '../frame/testLabels';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { useGo } from '../page/useGo';
import { AnsweredQuestion } from './AnsweredQuestion';
import { pickReview, REVIEW_PICKS, type ReviewPick } from './pickReview';

interface TestResultProps {
  attemptId: string;
  /** "solutions" asks for the answers. */
  view?: string;
}

/** What came of an attempt. */
export function TestResult({ attemptId, view }: TestResultProps) {
  const router = useRouter();
  const { communityId } = useTestsCtx();
  const words = useStrings().tests;
  const query = useQuery(attemptResultQuery(communityId, attemptId));
  const tests = `/community/${communityId}/tests`;
  const { data, error } = query;
  if (!data) {
    const isGone = error instanceof ApiError && (error.status === 404 || error.status === 400);
    return (
      <ProgramActionScreen top={<TestsBar title={words.resultPage} section={words.title} />}>
        {!error ? <SkeletonList variant="row" count={3} /> : null}
        {isGone ? (
          <EmptyState
            kitIcon="info"
            tone="danger"
            title={words.attemptGoneTitle}
            body={words.attemptGoneBody}
            action={words.backToTests}
            onAction={() => router.replace(toHref(tests))}
          />
        ) : error ? (
          <TestsFailed error={error} onRetry={query.refetch} />
        ) : null}
      </ProgramActionScreen>
    );
  }
  // A practice run goes on from its test's page: the other address would begin the try that counts.
  if (data.state === 'in_progress')
    return <Redirect href={toHref(`${tests}/${data.testId}${data.practice ? '' : '/take'}`)} />;
  if (view === 'solutions' && data.review) return <Solutions review={data.review} />;
  return <Result r={data} attemptId={attemptId} />;
}

function Result({ r, attemptId }: { r: AttemptResult; attemptId: string }) {
  const { c } = useTheme();
  const router = useRouter();
  const { communityId } = useTestsCtx();
  const words = useStrings().tests;
  const test = useQuery(testDetailQuery(communityId, r.testId)).data;
  const go = useGo(test ?? { id: r.testId, series: null });
  const subjects = r.subjects.filter(({ total }) => total > 0);
  const wrong = r.review ? pickReview(r.review, 'wrong').length : 0;
  const solutions = () =>
    router.push(toHref(`/community/${communityId}/tests/result/${attemptId}?view=solutions`));
  return (
    <ProgramActionScreen
      top={<TestsBar title={words.resultPage} section={test?.title ?? words.title} />}
      bar={r.review ? <Button title={words.solutions} onPress={solutions} /> : null}
    >
      <View style={styles.band}>
        <Grad colors={c.gradient} radius={22} />
        <KitIcon name={r.practice ? 'repeat' : 'trophy'} size={36} color="#FFFFFF" />
        <Text role="heading" style={[typeStyle('title'), styles.white]}>
          {r.score === null
            ? words.scoreLater
            : test && !r.practice
              ? words.scoreOf(num(r.score), num(test.maxScore))
              : words.scored(num(r.score))}
        </Text>
        <Text style={[typeStyle('body'), styles.white]}>
          {r.practice ? words.practice.counts : r.rank ? words.rankOf(r.rank, r.rankedOf) : words.rankLater}
        </Text>
      </View>
      {subjects.length > 0 ? <SectionLabel text={words.bySubject} /> : null}
      {subjects.length > 0 ? (
        <Card>
          <SubjectBars subjects={subjects} />
        </Card>
      ) : null}
      <Card kind="list" divided>
        {r.review ? (
          <Row
            chevron
            leading={<KitTile icon="lightbulb" tone="gold" />}
            title={words.solutions}
            meta={words.wrongCount(wrong)}
            onPress={solutions}
          />
        ) : null}
        <Row chevron leading={<KitTile icon="trophy" tone="blue" />} title={words.ranks} onPress={go.ranks} />
        <Row
          chevron
          leading={<KitTile icon="repeat" tone="violet" />}
          title={words.practice.title}
          meta={words.practice.line}
          onPress={() => go.take(true)}
        />
      </Card>
    </ProgramActionScreen>
  );
}

function Solutions({ review }: { review: AttemptReviewItem[] }) {
  const words = useStrings().tests;
  const [pick, setPick] = useState<ReviewPick>('all');
  const shown = pickReview(review, pick);
  return (
    <ProgramActionScreen top={<TestsBar title={words.solutions} section={words.title} />}>
      <ToolChips
        scroll
        variant="radio"
        options={REVIEW_PICKS.map((key) => ({
          key,
          label: words.picks[key],
          count: pickReview(review, key).length,
        }))}
        isOn={(key) => key === pick}
        onPick={setPick}
      />
      {shown.length === 0 ? <EmptyState kitIcon="check" title={words.noneHere} /> : null}
      {shown.map((question) => (
        <AnsweredQuestion key={question.id} {...question} />
      ))}
    </ProgramActionScreen>
  );
}

const styles = StyleSheet.create({
  band: { padding: 24, gap: 8, alignItems: 'center', borderRadius: 22 },
  white: { color: '#FFFFFF', textAlign: 'center' },
});
