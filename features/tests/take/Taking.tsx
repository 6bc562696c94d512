import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';

import type { TestAttempt } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { keepTrying } from '@/core/boot/keepTrying';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { testsKey } from '@/core/queries/tests';
import { planKey } from '@/core/queries/whatsOn';
import { useLedTo } from '@/device/window/useLedTo';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { showToast } from '@/kit/dialogs/showToast';
import { useLowWindow, useWideKind, useWideShell } from '@/kit/layout/windowKind';
import { Stack } from '@/kit/page/Stack';
import { WideSplit } from '@/kit/page/WideSplit';
import { Grad } from '@/kit/pictures/Grad';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { TestsBar } from '../frame/TestsBar';
import { TimeLeft } from '../frame/TimeLeft';
import { AnsweredOptions } from '../result/AnsweredQuestion';
import { endSaver, saverOf } from './answerSaver';
import type { KeptAnswers } from './keptAnswers';
import { forgetRun, keepRun } from './keptRun';
import { PalettePager } from './PalettePager';
import { unlessGone } from './unlessGone';

const ATTEMPT = '/v1/communities/{communityId}/attempts/{attemptId}';
/** Of the questions that were left out. */
const MOST_NAMED = 3;
/** Whole rows of numbers. On its side, a phone has room for one above the question. */
const ON_A_PAGE = { phone: 14, column: 39, tablet: 40, web: 40 };
const ONE_ROW = 13;

interface TakingProps {
  run: TestAttempt;
  kept: KeptAnswers | null;
  /** When the run was asked for, by the phone's clock. */
  askedAt: number;
  /** The server's clock before the phone's, in milliseconds. */
  offset: number;
  /** Asks the platform, whose clock counts. */
  goesOn: () => Promise<boolean>;
  communityId: string;
  /** Null in practice, which is not kept. */
  testId: string | null;
}

const answersIn = ({ questions }: TestAttempt) =>
  new Map(
    questions.map(({ id, choice, markedForReview }) => [
      id,
      { choice: choice ?? null, marked: markedForReview ?? false },
    ]),
  );

/** The questions of a running attempt, each saved as it is answered. */
export function Taking({ run, kept, askedAt, offset, goesOn, communityId, testId }: TakingProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { c } = useTheme();
  const words = useStrings().tests;
  const isWide = useWideShell();
  const kind = useWideKind();
  const isLow = useLowWindow();
  const { questions, endsAt } = run;
  const path = { communityId, attemptId: run.id };
  const [saver] = useState(() => {
    const one = saverOf(path, kept);
    one.goOn(answersIn(run), askedAt);
    return one;
  });
  // Where options have changed places, answers have gone with them.
  useEffect(() => saver.goOn(answersIn(run), askedAt), [saver, run, askedAt]);
  const { answers, reveals, isUnsent, isOver: isClosed } = useStore(saver.store);
  useEffect(() => {
    if (testId) keepRun({ communityId, testId, run, offset }, answers);
  }, [communityId, testId, run, offset, answers]);
  const [isNotHandedIn, setNotHandedIn] = useState(false);
  const [isHandingIn, setHandingIn] = useState(false);
  // One that is read again may have more time.
  const [passed, setPassed] = useState<TestAttempt | null>(null);
  const isTimeUp = passed === run;
  const isOver = isTimeUp || isClosed;
  const [chosen, setAt] = useState(0);
  // Its teacher may have taken the last one out.
  const at = Math.min(chosen, questions.length - 1);
  const [turned, setTurned] = useState<{ onPage: number; to: number } | null>(null);
  const goTo = (place: number) => {
    setAt(place);
    setTurned(null);
  };

  // oxlint-disable-next-line zelmora/no-phone-clock -- `offset` is exact to the second.
  const hasEnded = () => endsAt !== null && Date.parse(endsAt) <= Date.now() + offset;
  async function submit() {
    if (!(await saver.flush())) throw new Error('Some answers have not arrived');
    await answerOf(api.POST(`${ATTEMPT}/submit`, { params: { path } })).catch(unlessGone);
  }
  function leave() {
    endSaver(run.id);
    if (testId) forgetRun();
    void client.invalidateQueries({ queryKey: testsKey(communityId) });
    void client.invalidateQueries({ queryKey: planKey });
    router.replace(toHref(`/community/${communityId}/tests/result/${run.id}`));
  }
  async function handIn() {
    if (isHandingIn) return;
    setHandingIn(true);
    setNotHandedIn(false);
    await submit().then(leave, () => {
      // From then on it goes out by itself.
      if (hasEnded()) return;
      setNotHandedIn(true);
      // The note stands at the top, the button at the end.
      showToast(words.notHandedIn, { tone: 'failed' });
    });
    setHandingIn(false);
  }
  const end = useEffectEvent(async () => {
    if (!isClosed && (await goesOn().catch(unlessGone))) return false;
    await submit();
    return true;
  });
  const goOn = useEffectEvent(leave);
  useEffect(
    () =>
      isOver
        ? keepTrying(
            () => end(),
            (isIn) => isIn && goOn(),
          )
        : undefined,
    [isOver],
  );

  // Whoever listens hears the next question, and finds its answers behind it.
  const heading = useLedTo(at);

  const inTime = isUnsent && endsAt && !isClosed && words.countsInTime;
  const note = isOver
    ? [words.timeUp, inTime].filter(Boolean).join(' ')
    : isNotHandedIn
      ? words.notHandedIn
      : isUnsent
        ? [words.notSaved, inTime].filter(Boolean).join(' ')
        : null;
  const question = questions[at];
  if (!question) return null;
  const { choice, marked } = answers.get(question.id) ?? { choice: null, marked: false };
  const reveal = reveals[question.id];
  const open = questions.flatMap(({ id }, place) =>
    (answers.get(id)?.choice ?? null) === null ? [place + 1] : [],
  );
  const ask = () =>
    confirmAction({
      title: words.handInTitle,
      message:
        open.length > 0
          ? words.unanswered(open.slice(0, MOST_NAMED).join(', '), Math.max(0, open.length - MOST_NAMED))
          : words.allAnswered,
      confirmLabel: words.handIn,
      cancelLabel: words.goOn,
      onConfirm: () => void handIn(),
    });
  const isLast = at === questions.length - 1;

  const onPage = isLow && !isWide ? ONE_ROW : ON_A_PAGE[kind];
  const pages = Array.from({ length: Math.ceil(questions.length / onPage) }, (_, page) =>
    questions
      .slice(page * onPage, (page + 1) * onPage)
      .map(({ id }, place) => (
        <Cell
          key={id}
          number={page * onPage + place + 1}
          current={id === question.id}
          answered={(answers.get(id)?.choice ?? null) !== null}
          marked={answers.get(id)?.marked ?? false}
          isWide={isWide}
          onPress={() => goTo(page * onPage + place)}
        />
      )),
  );
  // Numbers can be looked through; they come back when another question is chosen, or when more of them fit.
  const palette = (
    <PalettePager
      pages={pages}
      at={turned?.onPage === onPage ? turned.to : Math.floor(at / onPage)}
      onPage={(to) => setTurned({ onPage, to })}
      nameOf={(page) => `${page * onPage + 1}–${Math.min((page + 1) * onPage, questions.length)}`}
      gridStyle={styles.grid}
    />
  );
  const body = (
    <Stack>
      {note ? <Note kitIcon="alert" tone="gold" text={note} /> : null}
      <Card style={styles.question}>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>
          {words.questionOf(at + 1, questions.length)}
        </Text>
        <Text ref={heading} role="heading" selectable style={[typeStyle('title'), { color: c.ink }]}>
          {question.body}
        </Text>
      </Card>
      {reveal ? (
        <Card style={styles.question}>
          <AnsweredOptions options={question.options} answer={reveal.answer} choice={choice} />
        </Card>
      ) : (
        <ChooseOne>
          {question.options.map((option, place) => (
            <Option
              key={place}
              title={`${String.fromCharCode(65 + place)}. ${option}`}
              on={place === choice}
              onPress={isOver ? undefined : () => saver.save(question.id, () => ({ choice: place }))}
            />
          ))}
        </ChooseOne>
      )}
      {reveal?.explanation ? <Note kitIcon="lightbulb" text={reveal.explanation} /> : null}
      <ButtonRow>
        <Button
          variant="quiet"
          kitIcon="bookmark"
          title={marked ? words.unmark : words.mark}
          disabled={isOver}
          onPress={() => saver.save(question.id, (now) => ({ marked: !now.marked }))}
        />
        {choice !== null && !reveal ? (
          <Button
            variant="quiet"
            title={words.clear}
            disabled={isOver}
            onPress={() => saver.save(question.id, () => ({ choice: null }))}
          />
        ) : null}
      </ButtonRow>
    </Stack>
  );
  const steps = (
    <ButtonRow>
      <Button variant="secondary" title={words.previous} disabled={at === 0} onPress={() => goTo(at - 1)} />
      {isLast ? (
        <Button title={words.handIn} loading={isHandingIn} disabled={isOver} onPress={ask} />
      ) : (
        <Button title={words.next} onPress={() => goTo(at + 1)} />
      )}
    </ButtonRow>
  );
  return (
    <ProgramActionScreen
      wide={isWide}
      top={
        <TestsBar
          title={words.title}
          right={
            endsAt ? (
              <TimeLeft key={run.serverNow} endsAt={endsAt} offset={offset} onOver={() => setPassed(run)} />
            ) : null
          }
        />
      }
      bar={isWide ? null : steps}
    >
      {isWide ? (
        <WideSplit
          main={
            <Stack>
              {body}
              {steps}
            </Stack>
          }
          asideWidth={380}
          aside={
            <Card style={styles.side}>
              {palette}
              <Legend />
              <Button
                variant="secondary"
                title={words.handIn}
                loading={isHandingIn}
                disabled={isOver}
                onPress={ask}
              />
            </Card>
          }
        />
      ) : (
        <>
          {palette}
          {body}
          {isLast ? null : (
            <Button
              variant="quiet"
              title={words.handIn}
              loading={isHandingIn}
              disabled={isOver}
              onPress={ask}
            />
          )}
        </>
      )}
    </ProgramActionScreen>
  );
}

interface CellProps {
  number: number;
  current: boolean;
  answered: boolean;
  marked: boolean;
  isWide: boolean;
  onPress: () => void;
}

function Cell({ number, current, answered, marked, isWide, onPress }: CellProps) {
  const { c } = useTheme();
  const { legend, unmark } = useStrings().tests;
  // What the colour and the dot say.
  const state = [answered && legend.answered, marked && unmark].filter(Boolean).join(', ');
  const described = useDescribed(state);
  const radius = isWide ? 9 : 11;
  return (
    <Press
      {...instantPress}
      role="button"
      aria-label={String(number)}
      accessibilityState={{ selected: current }}
      {...described.control}
      onPress={onPress}
      style={[
        styles.cell,
        isWide ? styles.wideCell : styles.phoneCell,
        { borderRadius: radius, boxShadow: current ? c.shadow.select : answered ? 'none' : c.shadow.soft },
        { backgroundColor: answered ? c.primarySoft : c.sheet },
      ]}
    >
      {current ? <Grad colors={c.select} radius={radius} /> : null}
      <Text style={[typeStyle('chip'), { color: current ? '#FFFFFF' : answered ? c.primaryStrong : c.ink }]}>
        {number}
      </Text>
      {marked ? <View style={[styles.dot, { backgroundColor: c.gold.ink }]} /> : null}
      {state ? (
        <Text {...described.words} style={styles.unseen}>
          {state}
        </Text>
      ) : null}
    </Press>
  );
}

/** What the colours of the cells say. */
function Legend() {
  const { c } = useTheme();
  const { legend } = useStrings().tests;
  const swatches = [
    [legend.current, c.select[0]],
    [legend.answered, c.primarySoft],
    [legend.open, c.sheet],
  ] as const;
  return (
    <View style={styles.legend}>
      {swatches.map(([label, backgroundColor]) => (
        <View key={label} style={styles.meaning}>
          <View style={[styles.swatch, { backgroundColor, borderColor: c.hairline }]} />
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { display: 'none' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  cell: { alignItems: 'center', justifyContent: 'center' },
  phoneCell: { width: 38, height: 34 },
  wideCell: { width: 29.4, height: 32 },
  dot: { position: 'absolute', top: 4, right: 4, width: 6, height: 6, borderRadius: 3 },
  question: { gap: 8 },
  side: { gap: 16 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8 },
  meaning: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { width: 20, height: 20, borderRadius: 6, borderWidth: 1 },
});
