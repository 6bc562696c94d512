/*
 * Decides from a member's progress and today's date which face of a program to show, and draws two
 * of them itself. Offer is for those without a current run: it settles on a start day and starts
 * the run, or leads to the purchase when the program is locked. Running shows one selected day
 * with its items, and adds check-in, progress and the ways to restart or stop once the progress
 * query is no longer pending. Finished and FutureStart take the remaining two cases.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { ProgramProgress } from '@/contract/programs';
import { useTimely } from '@/core/clock/useTimely';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ChangeAnswers } from '@/features/intake/ChangeAnswers';
import { useIntakeGate } from '@/features/intake/useIntakeGate';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Row } from '@/kit/rows/Row';
import { StepLine } from '@/kit/rows/StepLine';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { useTheme } from '@/kit/theme/useTheme';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { buyPath } from '../buyPath';
import { isEarly } from '../checkins/checkinForm';
import { useProgramKindLabel } from '../frame/wording';
import { titlesOf } from '../programDays';
import { DayStrip } from '../progress/DayStrip';
import { useProgramProgress } from '../usePrograms';
import { useProgramRun } from '../useProgramRun';
import { DayItems } from './DayItems';
import { MembersSay } from './MembersSay';
import { PreviewDaySheet } from './PreviewDaySheet';
import { Finished, FutureStart } from './RunEnds';
import { CoachNotes, EmptyDay, Top, useStop, WholeProgram } from './runParts';
import { PickDateSheet, useWeekBlockSteps, WeekPattern } from './StartCalendar';
import { firstMondayOffset } from './startDates';
import { useSelectedDay } from './useSelectedDay';
import type { RunProps, ViewProps } from './ViewProps';

/** A program as a member meets it: on offer, about to begin, running, or done. */
export function MemberProgram(props: ViewProps) {
  const { communityId, program } = props;
  const { data: progress, isPending } = useProgramProgress(
    communityId,
    program.id,
    Boolean(program.myProgress),
  );
  // The queried progress wins. Until it arrives, the one that comes with the program lets the
  // right page be drawn without waiting.
  const run = progress ?? program.myProgress;
  const today = useTimely(indiaDate);
  // The order of these tests matters. A stopped run is offered again before its end or start is
  // looked at, and a locked program is an offer even to someone with a run. What passes here has a
  // run that was not stopped.
  if (!run || run.stoppedAt || program.locked) return <Offer {...props} />;
  // The defaults come first so that whatever `run` holds replaces them; they fill in only what the
  // shorter progress lacks.
  const whole: ProgramProgress = { streak: 0, nextCheckin: null, ...run };
  if (run.completedAt) return <Finished {...props} progress={whole} />;
  // Dates are compared as they stand, so both sides need the form that `indiaDate` gives. A run
  // that starts today is already running.
  if (run.startedOn > today) return <FutureStart {...props} progress={whole} />;
  return <Running {...props} progress={whole} isWhole={!isPending} />;
}

/**
 * `isLocked` splits this page in two: a locked program gets the button to buy and a note, an open
 * one gets the choice of a start day and the button to start. The rest, such as the coach, the
 * week pattern and the first days, is shown in both cases.
 */
function Offer(props: ViewProps) {
  const { communityId, program, context, preview } = props;
  const router = useRouter();
  const { c } = useTheme();
  const words = useStrings().programs;
  const texts = words.page;
  const kindOf = useProgramKindLabel();
  // One list for both uses: the gate before a start and the answers that are shown after a stop
  // concern the same owner.
  const asked = [{ ownerType: 'program', ownerId: program.id }] as const;
  const gate = useIntakeGate(communityId, asked);
  const run = useProgramRun(communityId, program.id);
  const steps = useWeekBlockSteps(program);
  const [picking, setPicking] = useState(false);
  const [watching, setWatching] = useState(false);
  // What was picked, which is not yet the day that counts: `startOn` below takes its place
  // whenever it lies before today.
  const [picked, setStartOn] = useState('');
  // Also the base of the default start: today itself, or today plus the offset to a Monday where
  // the program begins on Mondays.
  const today = useTimely(indiaDate);
  // A day that was picked before midnight may have passed.
  const startOn =
    picked >= today ? picked : addDays(today, program.mondayStart ? firstMondayOffset(today) : 0);
  // Decides more than the words on the button and the row: for today, the start is sent without a
  // date.
  const isToday = startOn === today;
  // With `??` a sell price of 0 stands and does not fall back to the other price. The button then
  // names no price, as 0 counts as none there.
  const pricePaise = program.sellPricePaise ?? program.pricePaise;
  // Its coach has it; whoever looks at it as members do meets what a buyer meets.
  const isLocked = program.locked || (preview && program.productId !== null);
  // Days that have items and are not waiting. This number is mentioned only when no day is still
  // to come.
  const filled = program.dayList.filter(({ itemCount, waits }) => itemCount > 0 && !waits).length;
  // Days that are already out. In a program of 28 days with 14 out, the facts say 14 of 28; with
  // all 28 out but only 20 filled, they say 20 of 28 instead.
  const out = program.dayList.filter(({ toCome }) => !toCome).length;
  // Conditions that do not hold leave false or null in this list; `filter(Boolean)` takes them out
  // before the facts are joined, so no stray dots appear.
  const facts = [
    kindOf(program.kind),
    texts.days(program.days),
    program.condition && texts.forCondition(program.condition),
    out < program.days
      ? texts.outSoFar(out, program.days)
      : filled < program.days && texts.filled(filled, program.days),
    program.enrolledCount > 0 && texts.joined(program.enrolledCount),
  ];
  // In a preview both buttons carry this text as their `whyNot`; otherwise it is false.
  const atRest = preview && texts.onlyLooking;
  // False for a program that is off sale, so a locked one then has no button in its bar.
  const forSale = !program.offSale && (
    <Button
      send
      title={pricePaise ? texts.unlock(rupees(pricePaise)) : texts.unlockPlain}
      whyNot={atRest}
      onPress={() => router.push(toHref(buyPath(communityId, program)))}
    />
  );
  // The start is handed to the intake gate as a callback and not called directly, so the gate
  // decides when it runs. Buying does not pass through the gate here.
  const bar = isLocked ? (
    forSale
  ) : (
    <Button
      send
      title={isToday ? texts.start : texts.startOn(dayMonth(startOn, INDIA))}
      loading={run.isPending}
      whyNot={atRest}
      onPress={() => gate.run(() => run.mutate({ kind: 'start', ...(!isToday && { startOn }) }))}
    />
  );
  // Someone who stopped keeps a way to their progress and their answers. A locked program or a
  // preview leaves this out, even if there is a stopped run.
  const hasStopped = program.myProgress?.stoppedAt && !program.locked && !preview;
  // The first three days that have items, which need not be days 1 to 3: with items on days 2, 4,
  // 5 and 9, it takes 2, 4 and 5. They are shown only where there are no steps for the weeks.
  const firstDays = program.dayList.filter(({ itemCount }) => itemCount > 0).slice(0, 3);
  return (
    <ProgramActionScreen top={<Top {...props} />} bar={bar}>
      {program.description ? <PurposeLine text={program.description} /> : null}
      {preview && !program.publishedAt ? <Note kitIcon="eye" tone="gold" text={texts.draft} /> : null}
      {hasStopped ? <Note kitIcon="info" tone="meta" text={texts.stopped} /> : null}
      {hasStopped ? (
        <Card kind="list">
          <Row
            chevron
            title={texts.progress}
            onPress={() => router.push(toHref(`/community/${communityId}/programs/${program.id}/progress`))}
          />
        </Card>
      ) : null}
      {hasStopped ? <ChangeAnswers closed communityId={communityId} owners={asked} /> : null}
      <Card kind="list">
        <Row
          wrap
          leading={<PersonPhoto name={context.coachFull} uri={context.coachAvatar} size={46} />}
          title={context.coachFull}
          meta={facts.filter(Boolean).join(' · ')}
        />
      </Card>
      {program.dayList.some(({ freePreview }) => freePreview) ? (
        <Button variant="secondary" kitIcon="play" title={texts.preview} onPress={() => setWatching(true)} />
      ) : null}
      {isLocked && program.mondayStart ? <Note kitIcon="cal" tone="meta" text={texts.monday} /> : null}
      {isLocked ? <Note kitIcon="lock" tone="meta" text={texts.lockedNote} /> : null}
      {isLocked ? null : <SectionLabel text={texts.when} />}
      {isLocked ? null : (
        <Card kind="list">
          <Row
            chevron
            leading={<KitIcon name="cal" size={22} color={c.primary} />}
            title={isToday ? texts.today : dayMonth(startOn, INDIA)}
            meta={program.mondayStart ? texts.monday : texts.pickDay}
            onPress={() => setPicking(true)}
          />
        </Card>
      )}
      {program.weekPattern.length === 7 ? <SectionLabel text={texts.pattern} /> : null}
      {program.weekPattern.length === 7 ? (
        <WeekPattern pattern={program.weekPattern} startOn={startOn} />
      ) : null}
      {steps ? <SectionLabel text={texts.weeks} /> : null}
      {steps ? (
        <Card>
          <StepLine flushEnd steps={steps} />
        </Card>
      ) : null}
      {!steps && firstDays.length > 0 ? <SectionLabel text={texts.inside} /> : null}
      {!steps && firstDays.length > 0 ? (
        <Card kind="list" divided>
          {firstDays.map(({ day, title, items, itemCount }) => (
            <Row
              key={day}
              wrap
              title={words.dayTitle(day, title)}
              meta={titlesOf(items) || words.page.items(itemCount)}
            />
          ))}
        </Card>
      ) : null}
      {program.details ? <RichDetails source={program.details} /> : null}
      <MembersSay program={program} />
      <PickDateSheet
        // Its first day is today's.
        key={today}
        open={picking}
        value={startOn}
        mondayOnly={program.mondayStart}
        onChange={setStartOn}
        onClose={() => setPicking(false)}
      />
      <PreviewDaySheet program={program} open={watching} onClose={() => setWatching(false)} />
    </ProgramActionScreen>
  );
}

/**
 * What Running gets beyond a run's usual props, since it may be drawn before the full progress is
 * there.
 */
interface RunningProps extends RunProps {
  /** Its check-ins are known, too. */
  isWhole: boolean;
}

/**
 * The selected day and its items come from the program, so they are shown at once. The rows below
 * them wait for `isWhole`, as the defaults for streak and next check-in would otherwise pass for
 * real values.
 */
function Running({ isWhole, ...props }: RunningProps) {
  const { communityId, program, progress, context } = props;
  const router = useRouter();
  const { c } = useTheme();
  const words = useStrings().programs;
  const texts = words.page;
  // `today` is a day's number within the run, not a date as in Offer. The week further down is
  // worked out from it: day 7 gives week 1, day 8 gives week 2.
  const { today, selected, select } = useSelectedDay(progress, program);
  // Held here and not in DayItems, because the row for the next clip opens the same sheet as a
  // press on the item.
  const [open, setOpen] = useState<number | null>(null);
  const { button } = useStop(props);
  // Undefined when the list has no such day, so what follows reads it with `?.` and falls back to
  // no items.
  const day = program.dayList[selected - 1];
  const items = day?.items ?? [];
  // Today and earlier days can be ticked; a later day can be looked at, but its rows get no
  // handler for a tick.
  const hasCome = selected <= today;
  // Shown beside the day's title once the day has come and has items; otherwise the place of the
  // day in the program is shown there.
  const left = items.filter(({ done }) => !done).length;
  // The first item of today that has a `mediaId` and is not done. Items without one are passed
  // over, and on another selected day there is no such row, even if clips are left.
  const next = selected === today ? items.find(({ done, mediaId }) => mediaId && !done) : undefined;
  // Returns a handler, so `go('progress')` in the markup navigates on a press and not while
  // rendering.
  const go = (page: string) => () =>
    router.push(toHref(`/community/${communityId}/programs/${program.id}/${page}`));
  const due = progress.nextCheckin;
  // Early means not submitted and more than three days ahead. A check-in due on the 20th has a row
  // without a press on the 16th and can be opened from the 17th. Without a check-in due it is
  // false, and the row is left out altogether.
  const opensLater = useTimely((now) => !!due && isEarly(due, indiaDate(now)));
  return (
    <ProgramActionScreen top={<Top {...props} />}>
      <View>
        <DayStrip
          current={today}
          selected={selected}
          onSelect={select}
          strip={program.dayList.map((each) => ({
            day: each.day,
            total: each.itemCount,
            done: each.items.filter(({ done }) => done).length,
          }))}
        />
      </View>
      <SectionLabel
        text={words.dayTitle(selected, day?.title ?? null)}
        meta={hasCome && items.length > 0 ? texts.left(left) : texts.dayOf(selected, program.days)}
      />
      {day?.tip ? <Note kitIcon="info" text={day.tip} /> : null}
      <CoachNotes {...props} run={progress} day={selected} />
      {hasCome || day?.toCome ? null : <Note kitIcon="clock" tone="meta" text={texts.toCome} />}
      {items.length === 0 ? <EmptyDay program={program} day={day} /> : null}
      {next ? (
        <Card kind="list">
          <Row
            chevron
            leading={<KitIcon name="play" size={22} color={c.primary} />}
            title={next.title}
            meta={texts.next}
            onPress={() => setOpen(next.idx)}
          />
        </Card>
      ) : null}
      <DayItems
        communityId={communityId}
        program={program}
        context={context}
        day={selected}
        hasCome={hasCome}
        open={open}
        onOpen={setOpen}
      />
      {isWhole ? (
        <>
          <Card kind="list" divided>
            {due ? (
              <Row
                chevron={!opensLater}
                title={texts.checkin}
                meta={due.submitted ? texts.checkinSent : texts.checkinDue(dayMonth(due.dueOn, INDIA))}
                onPress={opensLater ? undefined : go('checkin')}
              />
            ) : null}
            <Row
              chevron
              title={texts.progress}
              meta={progress.streak > 1 ? texts.streak(progress.streak) : null}
              onPress={go('progress')}
            />
            {program.canRate ? <Row chevron title={texts.rate} onPress={go('rate')} /> : null}
          </Card>
          <WholeProgram program={program} week={Math.ceil(today / 7)} />
          <ChangeAnswers communityId={communityId} owners={[{ ownerType: 'program', ownerId: program.id }]} />
          {button('restart')}
          {button('stop')}
        </>
      ) : (
        <Card kind="list">
          <SkeletonRows count={2} />
        </Card>
      )}
    </ProgramActionScreen>
  );
}
