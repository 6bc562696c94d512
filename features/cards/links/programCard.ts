/*
 * Builds one card for a program and picks its form by kind: meals for a meal program, steps for
 * practice in a beauty community, phases for a workout with a block longer than a week, and a list
 * of weeks for the rest. The reader's run, day and week are worked out first. The day selects the
 * items that stepsOfDay groups into meals or steps; the week finds the current block.
 */
import type { ProgramDetail, ProgramItem } from '@/contract/programs';
import { rupees } from '@/core/format/rupees';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { HubCardAction } from '../frame/hubBody';
import type { HubCardSpec } from '../frame/HubCardSpec';
import type { HubStepItem } from '../kit/actions/stepsOf';
import type { V8Standing, V8Way } from '../kit/v8/V8Facts';
import { type LinkedCard, SHOWN, shown } from './LinkedCard';

/** "Breakfast: poha"; what belongs to no part of the day stands for itself. */
function stepsOfDay(items: readonly ProgramItem[]) {
  // Items of one part share an entry: Cleanser and Moisturiser in the Morning become a single
  // step, joined by a comma. The Map keeps a part where it first came up. An item without a part
  // is keyed by idx and shows its own detail.
  const steps = new Map<string | number, HubStepItem>();
  for (const { idx, part, title, swapped = title, detail } of items) {
    const before = part && steps.get(part)?.sub;
    const sub = before ? `${before}, ${swapped}` : swapped;
    steps.set(part ?? idx, part ? { title: part, sub } : { title: swapped, sub: detail });
  }
  return [...steps.values()];
}

/** A program as what it is: meals, steps, phases or weeks, and how far the reader has come. */
export function programCard(program: ProgramDetail, { item, strings, onOpen }: LinkedCard): HubCardSpec {
  const { hubLinks, itemCards, offers } = strings;
  const words = hubLinks.learning;
  const { kind, myProgress, weekBlocks, locked } = program;
  const run = myProgress?.stoppedAt ? null : myProgress;
  const isOn = run && !run.completedAt;
  // Without a run this is 1, so a newcomer sees the items of the first day.
  const day = run ? Math.min(Math.max(1, run.currentDay), program.days) : 1;
  // Blocks count in weeks: day 7 gives 1, day 8 gives 2. With no run under way it is 0, below any
  // block that starts at week 1 or later.
  const week = isOn ? Math.ceil(day / 7) : 0;
  const now = (block: { from: number; to: number }) => week >= block.from && week <= block.to;
  const pricePaise = program.sellPricePaise ?? program.pricePaise;
  const state: V8Standing = run
    ? { on: true, text: isOn ? words.onDay(day) : words.finished }
    : { on: false, text: words.notStarted };
  const more = (count: number) => (count > SHOWN ? offers.hubV8C.more(count - SHOWN) : null);
  const how = shown<V8Way>([
    program.checkinWeekday !== null && { icon: 'check', text: words.checkins },
    locked && program.previewDay !== null && { icon: 'play', text: words.freeDay },
  ]);
  const card = { label: program.title, onOpen };
  const data = {
    title: program.title,
    line: program.description,
    price: locked && pricePaise ? rupees(pricePaise) : null,
    action: {
      title: isOn ? offers.continue : words.seeProgram,
      icon: 'play',
      onPress: onOpen,
    } satisfies HubCardAction,
  };
  // A day that is not in the list gives no steps.
  const steps = stepsOfDay(program.dayList.find((each) => each.day === day)?.items ?? []);
  if (kind === 'meal') {
    const kicker = itemCards.kind.dietPlan;
    const meals = steps.slice(0, SHOWN);
    return { ...card, kind: 'dietPlan', data: { ...data, kicker, meals, more: more(steps.length), state } };
  }
  if (kind === 'practice' && item.community.niche === 'beauty') {
    const kicker = itemCards.kind.routine;
    return { ...card, kind: 'routine', data: { ...data, kicker, steps, foot: state.text } };
  }
  // A workout whose blocks last one week each has no phases to show and falls through to the list
  // of weeks.
  if (kind === 'workout' && weekBlocks.some(({ from, to }) => to > from)) {
    const phases = weekBlocks.map(({ from, to, title }) => {
      // Both ends count: weeks 3 to 5 make 3.
      const weeks = to - from + 1;
      return { title, weeks, meta: itemCards.weeks(weeks) };
    });
    const facts = [
      { label: state.text, value: weekBlocks.find(now)?.title ?? '' },
      ...how.map(({ text }) => ({ label: text, value: '' })),
    ];
    const kicker = itemCards.kind.trainingPlan;
    return { ...card, kind: 'trainingPlan', data: { ...data, kicker, phases, facts } };
  }
  return {
    ...card,
    kind: 'program',
    data: {
      ...data,
      kicker: hubLinks.item.program,
      coverUri: publicAssetUrl(program.coverKey),
      chip: offers.hubV8CT.event.days(program.days),
      weeks: weekBlocks
        .slice(0, SHOWN)
        .map((block) => ({ title: block.title, sub: block.note, now: now(block) })),
      more: more(weekBlocks.length),
      how,
      proof: program.enrolledCount > 0 ? offers.enrolled(program.enrolledCount) : null,
      state,
    },
  };
}
