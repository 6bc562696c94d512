/*
 * Turns a test into the spec of its card. `testCard` builds a head that both kinds share, then
 * returns early for a daily quiz or adds figures, rules and the reader's standing for a mock test.
 * `actionOf` words the button and `standingOf` the result; the button and the card open the same
 * test page.
 */
import { router } from 'expo-router';

import type { Test, TestDetail } from '@/contract/tests';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

import type { HubCardAction } from '../frame/hubBody';
import type { HubCardSpec } from '../frame/HubCardSpec';
import type { V8Standing, V8Way } from '../kit/v8/V8Facts';

type TestKind = 'dailyQuiz' | 'mockTest';

/** As a list knows it; what only its own record tells may follow. */
type KnownTest = Test & Partial<TestDetail>;

/**
 * The first match wins, so the order matters: a running attempt can be continued and a finished
 * one looked at even when the test is closed. Only a closed test that was never attempted gets a
 * disabled button.
 */
function actionOf(kind: TestKind, test: KnownTest, { offers }: Strings): Omit<HubCardAction, 'onPress'> {
  const words = offers.hubV7A;
  if (test.inProgressAttemptId) return { title: words.continueTest, icon: 'timer' };
  if (test.attempted) return { title: words.seeResult, icon: 'check' };
  if (test.state === 'closed') return { title: offers.ended, icon: 'timer', disabled: true };
  return { title: kind === 'dailyQuiz' ? words.answerNow : words.startTest, icon: 'timer' };
}

function standingOf(
  { mine, myBest = mine, maxScore, attempted, state }: KnownTest,
  strings: Strings,
): V8Standing | null {
  const words = strings.offers.hubV8D3;
  // `myBest` falls back to `mine` only when it is undefined. A score of 0 counts as a result; a
  // null score does not, and an attempted test without a score has no standing at all.
  if (myBest && myBest.score !== null)
    return { on: true, text: words.scored(myBest.score, maxScore, myBest.rank) };
  return !attempted && state === 'open' ? { on: false, text: words.notAttempted } : null;
}

export function testCard(
  kind: TestKind,
  test: KnownTest,
  communityId: string,
  strings: Strings,
): HubCardSpec {
  const { hubV7A: words, hubV8D3: rules } = strings.offers;
  const { title, closesAt, questionCount, rankedAttempts = 0, seriesPlace, marking, subjects = [] } = test;
  const onOpen = () =>
    router.push({
      pathname: '/(app)/community/[id]/tests/[testId]',
      params: { id: communityId, testId: test.id },
    });
  const head = {
    title,
    line: closesAt && words.closes(shortDateTime(closesAt)),
    taken: rankedAttempts > 0 ? (kind === 'dailyQuiz' ? words.answered : words.taken)(rankedAttempts) : null,
    action: { ...actionOf(kind, test, strings), onPress: onOpen },
  };
  // The quiz card carries its question count in the kicker, so its figures and subjects stay empty
  // and it gets no rules or standing.
  if (kind === 'dailyQuiz') {
    const kicker = dotted(words.dailyQuiz, words.nQuestions(questionCount));
    return { kind, label: title, onOpen, data: { ...head, kicker, stats: [], subjects: [] } };
  }
  const how: V8Way[] = [
    { icon: 'check', text: rules.marking(marking.correct, marking.wrong), end: rules.markingEnd },
  ];
  if (test.rankAfterClose) how.push({ icon: 'chart', text: rules.rankAfter, end: rules.rankEnd });
  // The duration is kept in seconds and rounded to whole minutes: 5400 shows as 90, and 100 as 2.
  const data = {
    ...head,
    kicker: seriesPlace ? words.testNo(seriesPlace.position) : words.mockTest,
    stats: [
      { label: words.questions, value: String(questionCount) },
      { label: words.minutesWord, value: String(Math.round(test.durationS / 60)) },
      { label: words.marks, value: String(test.maxScore) },
    ],
    subjects: subjects.map(({ subject, questions }) => ({
      label: subject,
      value: words.nQuestions(questions),
    })),
    how,
    state: standingOf(test, strings),
  };
  return { kind, label: title, onOpen, data };
}
