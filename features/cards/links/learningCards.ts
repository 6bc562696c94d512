/*
 * Turns a program, a batch or a task into the spec a hub card is drawn from. The program and batch
 * builders first work out where the reader stands, then derive the status, the price and the
 * button from that, so that these agree. Optional rows are written as conditions, which shown
 * filters. Nothing is kept between calls, but batchCard reads the clock, so its result changes
 * with the day.
 */
import type { BatchDetail } from '@/contract/batches';
import type { SharedItem } from '@/contract/join';
import type { ProgramDetail } from '@/contract/programs';
import type { Task } from '@/contract/tasks';
import { hasEnded } from '@/core/format/batchEnd';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

import type { HubCardSpec } from '../frame/HubCardSpec';
import { slotLabel } from '../kit/cardDates';
import type { V8Standing, V8Way } from '../kit/v8/V8Facts';

/**
 * Only batchCard reads the item, for its price label; programCard works its price out from paise.
 */
interface Given {
  item: SharedItem;
  strings: Strings;
  onOpen: () => void;
}

/**
 * Weeks and steps beyond this are counted, not listed: of five, three show and two are told as
 * more.
 */
const SHOWN = 3;
/** From here down, what is left is said. */
const FEW = 10;

/**
 * Tests for truth, so an empty string is dropped too. The cast is needed because that test does
 * not narrow the type.
 */
const shown = <Entry>(list: (Entry | false | null | undefined)[]) => list.filter((each) => !!each) as Entry[];

/** A program with its weeks, and how far the reader has come. */
export function programCard(program: ProgramDetail, { strings, onOpen }: Given): HubCardSpec {
  const { hubLinks, offers } = strings;
  const words = hubLinks.learning;
  const { myProgress, weekBlocks, locked } = program;
  // A stopped run counts as none: the card says not started.
  const run = myProgress?.stoppedAt ? null : myProgress;
  // A sell price of 0 still beats the list price, since ?? passes over only null and undefined;
  // the card then names no price.
  const pricePaise = program.sellPricePaise ?? program.pricePaise;
  const now = (block: { from: number; to: number }) =>
    !!run && run.currentDay >= block.from && run.currentDay <= block.to;
  // The day is held between 1 and the program's length: of 30 days, day 0 reads as 1 and day 34 as
  // 30.
  const state: V8Standing = run
    ? {
        on: true,
        text: run.completedAt
          ? words.finished
          : words.onDay(Math.min(Math.max(1, run.currentDay), program.days)),
      }
    : { on: false, text: words.notStarted };
  return {
    kind: 'program',
    label: program.title,
    onOpen,
    data: {
      kicker: hubLinks.item.program,
      title: program.title,
      line: program.description,
      coverUri: publicAssetUrl(program.coverKey),
      chip: offers.hubV8CT.event.days(program.days),
      weeks: weekBlocks
        .slice(0, SHOWN)
        .map((block) => ({ title: block.title, sub: block.note, now: now(block) })),
      more: weekBlocks.length > SHOWN ? offers.hubV8C.more(weekBlocks.length - SHOWN) : null,
      how: shown<V8Way>([
        program.checkinWeekday !== null && { icon: 'check', text: words.checkins },
        locked && program.previewDay !== null && { icon: 'play', text: words.freeDay },
      ]),
      proof: program.enrolledCount > 0 ? offers.enrolled(program.enrolledCount) : null,
      state,
      price: locked && pricePaise ? rupees(pricePaise) : null,
      action: { title: run && !run.completedAt ? offers.continue : words.seeProgram, onPress: onOpen },
    },
  };
}

/** A batch with its next class, its seats, and the reader's own place. */
export function batchCard(batch: BatchDetail, { item, strings, onOpen }: Given): HubCardSpec {
  const { hubLinks, offers } = strings;
  const words = hubLinks.learning;
  const { event } = offers.hubV8CT;
  const { myPlaceStatus: place, canManage, capacity, seatsLeft, nextSession, projects, instalments } = batch;
  const held = batch.myPlaces.filter(({ status }) => status === 'active' || status === 'paused');
  const isIn = held.length > 0;
  // One place past its first payment is enough to owe nothing. With no held place this is true as
  // well, so it may only be read together with isIn.
  const owes = held.every(({ awaitingFirstPayment }) => awaitingFirstPayment);
  // The first match holds: running the batch outranks a place in it, and a held place outranks a
  // pending or waitlisted status.
  const standing = canManage
    ? words.runs
    : isIn
      ? owes
        ? words.toPay
        : words.inBatch
      : place === 'pending'
        ? words.waits
        : place === 'waitlisted'
          ? words.waitlisted
          : words.notIn;
  // A capacity of 0 or null ends here, so the division below has a real divisor. With 40 seats and
  // 10 left the bar stands at 0.75; with none left it is 1.
  const few = !isIn && capacity && seatsLeft !== null && seatsLeft <= FEW;
  // The day starts at midnight in India, whatever the device's zone: a batch of 1 March has begun
  // at 18:30 UTC the day before.
  const hasBegun = Date.parse(`${batch.startsOn}T00:00:00+05:30`) <= Date.now();
  const join = batch.joinMode === 'request' ? hubLinks.askToJoin : hubLinks.join;
  // Asked before hasEnded, so a reader with a place can still open a batch that is over.
  const opens = canManage || place !== undefined;
  return {
    kind: 'cohort',
    label: batch.name,
    onOpen,
    data: {
      kicker: hubLinks.item.batch,
      title: batch.name,
      line: nextSession && words.nextClass(slotLabel(nextSession.startsAt)),
      starts: hasBegun ? null : words.starts(shortDate(batch.startsOn)),
      steps: projects.slice(0, SHOWN).map(({ title }) => title),
      more: projects.length > SHOWN ? offers.hubV8C.more(projects.length - SHOWN) : null,
      seats: few
        ? {
            value: (capacity - seatsLeft) / capacity,
            text: seatsLeft ? offers.event.seatsLeft(seatsLeft) : offers.soldOut,
          }
        : null,
      how: shown<V8Way>([
        batch.delivery === 'live' && { icon: 'video', text: event.liveInApp },
        batch.delivery === 'phone' && { icon: 'phone', text: event.onCall },
        !!batch.location && { icon: 'pin', text: batch.location },
        !!instalments && instalments > 1 && { icon: 'rupee', text: event.payParts(instalments) },
        batch.trial.kind === 'free' && { icon: 'gift', text: words.freeClass },
      ]),
      proof: batch.seatsTaken > 0 ? { people: [], text: offers.enrolled(batch.seatsTaken) } : null,
      state: { on: canManage || (isIn && !owes), text: standing },
      price: isIn ? null : item.priceLabel,
      action: { title: opens ? hubLinks.open : hasEnded(batch) ? offers.ended : join, onPress: onOpen },
    },
  };
}

/** A task with its last day, and whether the reader has sent theirs. */
export function taskCard(task: Task, { strings, onOpen }: Given): HubCardSpec {
  const { hubLinks } = strings;
  const words = hubLinks.learning;
  // Whether mine is there decides both the sent line and the button.
  return {
    kind: 'practiceTask',
    label: task.title,
    onOpen,
    data: {
      kicker: hubLinks.item.task,
      title: task.title,
      line: task.instructions,
      chips: shown<string>([
        task.dueAt && words.due(shortDate(task.dueAt)),
        task.batchName ?? task.groupName,
      ]),
      steps: [],
      sent: task.mine ? words.sent : null,
      action: { title: task.mine ? hubLinks.open : words.doTask, onPress: onOpen },
    },
  };
}
