/*
 * Shows what an attempt brought: the score, the place, the subjects, the marks and the way to the
 * solutions. The outer component loads the attempt and chooses between loading, failure, a
 * redirect for a run that is still open, the solutions and the result itself. The result also
 * loads the test, but can be drawn without it, with fewer details. Much hangs on the review, which
 * may be absent: the marks, the wrong questions and the solutions appear when it is there.
 */
import { useQuery } from '@tanstack/react-query';
import { Redirect, useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AttemptResult, AttemptReviewItem, TestDetail, TestMarking } from '@/contract/tests';
import { ApiError } from '@/core/api/ApiError';
import { useDay } from '@/core/clock/useTimely';
import { useMine } from '@/core/communities/useMine';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { attemptResultQuery, testDetailQuery } from '@/core/queries/tests';
import { CreatorRow } from '@/features/batches/page/pieces';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ToolChips } from '@/kit/choices/ToolChips';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Grad } from '@/kit/pictures/Grad';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap, pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { isMissing } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { LongScreen } from '../frame/LongScreen';
import { PracticeRow } from '../frame/PracticeRow';
import { MarkRow, QuestionCells, SubjectBars } from '../frame/rows';
import { num, soonLabel } from '../frame/testLabels';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { useGo } from '../page/useGo';
import { AnsweredQuestion } from './AnsweredQuestion';
import { pickReview, REVIEW_PICKS, type ReviewPick } from './pickReview';

/**
 * The result page shows at most this many wrong questions as cells; the count in the solutions row
 * still covers all of them.
 */
const SHOWN_WRONG = 6;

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
  // Without data there are three cases: no error yet gives the skeleton, an attempt that is gone
  // gives a way back to the tests, and other errors can be tried again. An error beside loaded
  // data does not lead here.
  if (!data) {
    // Trying again would not help with these two, so they get their own words and no retry.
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
  // Asking for the solutions is not enough: without a review the address falls through to the
  // plain result.
  if (view === 'solutions' && data.review) return <Solutions review={data.review} />;
  return <Result r={data} attemptId={attemptId} />;
}

/** What comes only when the test closes. */
function whatWaits({ state, rankAfterClose, showAnswers }: TestDetail, isUnranked: boolean) {
  // Once the test is closed there is nothing left to wait for, whatever its settings say.
  if (state === 'closed') return null;
  const ranks = rankAfterClose && isUnranked;
  const answers = showAnswers === 'after_close';
  // With ranks after the close and an unranked reader, plus answers after the close, this is
  // "both". If the reader already has a rank, the same test gives "answers".
  return ranks && answers ? 'both' : ranks ? 'ranks' : answers ? 'answers' : null;
}

/**
 * Works out first who is looking and what is still to come, then draws the page from that. While
 * the test is loading, the title, the highest score and the marks are missing or worded without
 * it.
 */
function Result({ r, attemptId }: { r: AttemptResult; attemptId: string }) {
  const { c } = useTheme();
  const router = useRouter();
  const ctx = useTestsCtx();
  const { communityId } = ctx;
  // Whoever is out of the community still has what they bought, but nobody to write to.
  const isInside = useMine(communityId) !== undefined;
  const words = useStrings().tests;
  const { data: test, error } = useQuery(testDetailQuery(communityId, r.testId));
  // Staff who took the test as a taker are treated as takers here, so they see a place and what
  // they wait for.
  const staff = ctx.staff && !test?.asTaker;
  // Only an explicit false takes the ranks away: a test that is not loaded, or has no taker's
  // details, counts as ranked.
  const hasRanks = !staff && test?.asTaker?.ranked !== false;
  // A test that was taken back leaves people their result.
  const isGone = isMissing(error);
  const go = useGo(test ?? { id: r.testId, series: null });
  const locale = useLocale();
  const now = useDay();
  // Subjects without a question would give empty bars.
  const subjects = r.subjects.filter(({ total }) => total > 0);
  // Questions without a subject are of this one.
  const hasSubjects = subjects.some(({ subject }) => subject !== 'General');
  // An empty list without a review, which hides the section of wrong questions.
  const wrong = r.review ? pickReview(r.review, 'wrong') : [];
  // True for an attempt that is listed among the reader's own as unranked. It is undefined until
  // the test is loaded, which counts as no.
  const isLater = test?.myAttempts.some(({ id, ranked }) => id === attemptId && !ranked);
  // Practice and staff wait for nothing. For the others, a rank is still to come if ranks exist,
  // this attempt counts for them and it has none yet.
  const waits = test && !r.practice && !staff ? whatWaits(test, hasRanks && !isLater && !r.rank) : null;
  // The first case that fits wins: practice, a known rank, a test without ranks, an attempt that
  // does not count, and last a rank that comes later. If the band already says what is waited for,
  // the last case gives false and no line is drawn.
  const place = r.practice
    ? words.practice.purpose
    : r.rank
      ? words.rankOf(r.rank, r.rankedOf)
      : !hasRanks
        ? words.taken
        : isLater
          ? words.startLine
          : !waits && words.rankLater;
  // Compared with null because a score of 0 can be shared like any other. The test is needed for
  // its title and highest score, so the button appears once it is loaded.
  const share =
    test && r.score !== null && !r.practice
      ? words.shareScore(num(r.score), num(test.maxScore), test.title)
      : null;
  // The same page with another view. It is pushed, so going back leads to the result.
  const solutions = () =>
    router.push(toHref(`/community/${communityId}/tests/result/${attemptId}?view=solutions`));
  return (
    <ProgramActionScreen
      top={
        <TestsBar
          title={words.resultPage}
          section={test?.title ?? words.title}
          right={
            share ? (
              <TopButton
                kitIcon="shareArrow"
                label={words.shareResult}
                onPress={() => void shareOrCopy({ message: share })}
              />
            ) : null
          }
        />
      }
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
        {place ? <Text style={[typeStyle('body'), styles.white]}>{place}</Text> : null}
        {waits ? (
          <Text style={[typeStyle('body'), styles.white]}>
            {words.comeLater(waits, test?.closesAt ? soonLabel(test.closesAt, locale, now) : null)}
          </Text>
        ) : null}
      </View>
      {hasSubjects ? <SectionLabel text={words.bySubject} /> : null}
      {hasSubjects ? (
        <Card>
          <SubjectBars subjects={subjects} />
        </Card>
      ) : null}
      {r.review && test ? <SectionLabel text={words.marksTitle} /> : null}
      {r.review && test ? <Marks review={r.review} marking={test.marking} /> : null}
      {wrong.length > 0 ? <SectionLabel text={words.wentWrong} /> : null}
      {wrong.length > 0 ? (
        <Card>
          <QuestionCells
            numbers={wrong.slice(0, SHOWN_WRONG).map(({ number }) => number)}
            isOn={() => false}
            onPress={solutions}
          />
        </Card>
      ) : null}
      {r.review || !isGone ? (
        <Card kind="list" divided>
          {r.review ? (
            <Row
              chevron
              leading={<KitTile icon="lightbulb" tone="gold" />}
              title={words.solutions}
              meta={words.wrongCount(wrong.length)}
              onPress={solutions}
            />
          ) : null}
          {isGone ? null : (
            <>
              <Row
                chevron
                leading={<KitTile icon="trophy" tone="blue" />}
                title={words.ranks}
                onPress={go.ranks}
              />
              {test?.locked ? null : <PracticeRow onPress={() => go.take(true)} />}
            </>
          )}
        </Card>
      ) : null}
      {isInside ? <CreatorRow communityId={communityId} /> : null}
    </ProgramActionScreen>
  );
}

interface MarksProps {
  review: readonly AttemptReviewItem[];
  marking: TestMarking;
}

/** What the score is made of. */
function Marks({ review, marking }: MarksProps) {
  // Three lines, each a count times what the test gives for it. With 4 for right, -1 for wrong and
  // 0 for skipped, 10 right, 3 wrong and 2 skipped read as +40, −3 and 0.
  const words = useStrings().tests;
  const right = review.filter(({ correct }) => correct).length;
  // Counted by the same function that fills the solutions page, so the numbers here agree with its
  // chips.
  const wrong = pickReview(review, 'wrong').length;
  const skipped = pickReview(review, 'skipped').length;
  // The sign is written apart from the number, which goes in without it: 4 gives "+4", -2 gives
  // "−2" with a true minus, and 0 has no sign.
  const signed = (marks: number) => `${marks > 0 ? '+' : marks < 0 ? '−' : ''}${num(Math.abs(marks))}`;
  return (
    <Card kind="list" divided>
      <MarkRow
        dir="in"
        icon="check"
        title={words.rightCount(right)}
        amount={signed(right * marking.correct)}
      />
      <MarkRow dir="out" icon="x" title={words.wrongCount(wrong)} amount={signed(wrong * marking.wrong)} />
      <MarkRow
        dir="out"
        icon="clock"
        title={words.skippedCount(skipped)}
        amount={signed(skipped * marking.skipped)}
      />
    </Card>
  );
}

/**
 * Lists the reviewed questions, narrowed by one chip at a time. Each item is spread into the
 * question card, so the names of its fields have to match that card's props.
 */
function Solutions({ review }: { review: AttemptReviewItem[] }) {
  const words = useStrings().tests;
  // Starts with everything; the choice lives here and is gone when the page is left.
  const [pick, setPick] = useState<ReviewPick>('all');
  // The chips count over the whole review, not over this list, so their numbers stay put when
  // another is picked. An empty pick keeps the chips and adds a note below them.
  const shown = pickReview(review, pick);
  // Keeps the last question clear of the phone's lower edge.
  const paddingBottom = useSafeBottom() + 28;
  return (
    <LongScreen top={<TestsBar title={words.solutions} section={words.title} />}>
      <List
        rows={shown}
        keyOf={({ id }) => id}
        rowStyle={styles.question}
        contentStyle={{ paddingTop: 12, paddingBottom }}
        head={
          <Stack>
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
          </Stack>
        }
        draw={(question) => <AnsweredQuestion {...question} />}
      />
    </LongScreen>
  );
}

/**
 * White is fixed and not taken from the theme, since these words stand on the band's gradient.
 */
const styles = StyleSheet.create({
  question: { paddingHorizontal: pageX, paddingBottom: gap.block },
  band: { padding: 24, gap: 8, alignItems: 'center', borderRadius: 22 },
  white: { color: '#FFFFFF', textAlign: 'center' },
});
