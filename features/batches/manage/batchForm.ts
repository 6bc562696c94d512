/*
 * Turns a saved batch into the text that a form edits, checks that text, and turns it back into
 * the body to save. `textOfBatch` fills the form, `beginOn` and `endOn` give the changes that
 * follow from a new date, `batchErrors` names what is wrong, and `batchBody` builds the result.
 * `batchBody` reports no errors itself and takes an unreadable amount as 0, so the check has to
 * come before it. A batch that begins and ends on the same day is a case of its own throughout: it
 * has one weekday, no trial and no need to choose days.
 */
import type { Batch, BatchDetail, ClassDelivery, NewBatch, Weekday } from '@/contract/batches';
import type { Task } from '@/contract/tasks';
import { fromPaise, toPaise } from '@/core/format/money';
import { meetingLinkProblem, normalizeLink } from '@/kit/richText/webLinks';

import { weekdayOf, WEEKDAYS } from '../batchLabels';
import { projectsByWeek, weekEnd } from '../weeks';

export const CLASS_MINUTES = [45, 60, 90] as const;
export const SHORT_CLASS_MINUTES = [30, 45, 60] as const;
export const GRACE_DAYS = [3, 7, 14] as const;
export const LENGTH_WEEKS = [4, 6, 8, 12] as const;
export const INSTALMENT_PARTS = [1, 2, 3] as const;

/** The form's values; what is typed stays text. */
export interface BatchText {
  name: string;
  description: string;
  details: string;
  days: Weekday[];
  time: string;
  minutes: number;
  startsOn: string;
  endsOn: string;
  weeks: number | null;
  /**
   * Left empty, it is saved as a capacity of null.
   */
  seats: string;
  fee: string;
  feeMode: Batch['feeMode'];
  /**
   * Saved with a one-time fee and from two parts on; otherwise `instalments` is null.
   */
  parts: number;
  graceDays: number;
  trial: Batch['trial']['kind'];
  trialPrice: string;
  delivery: ClassDelivery;
  link: string;
  place: string;
  asksFirst: boolean;
  forMinors: boolean;
  /**
   * Counts together with `forMinors`: left on after that is switched off, it is saved as false.
   */
  parentMustStay: boolean;
  level: string;
  languages: string[];
  createGroup: boolean;
  hasProjects: boolean;
  /** One for each week. */
  projects: string[];
}

/**
 * Also the source of what a saved batch cannot tell: `textOfBatch` takes `createGroup` from here,
 * and the time where there is no schedule.
 */
export const emptyBatch: BatchText = {
  name: '',
  description: '',
  details: '',
  days: [],
  time: '18:00',
  minutes: 60,
  startsOn: '',
  endsOn: '',
  weeks: null,
  seats: '',
  fee: '',
  feeMode: 'monthly',
  parts: 1,
  graceDays: 7,
  trial: 'none',
  trialPrice: '',
  delivery: 'link',
  link: '',
  place: '',
  asksFirst: false,
  forMinors: false,
  parentMustStay: false,
  level: '',
  languages: [],
  createGroup: true,
  hasProjects: false,
  projects: [],
};

type Project = Pick<Task, 'id' | 'title' | 'dueAt'>;

export function textOfBatch(batch: BatchDetail, tasks: readonly Project[]): BatchText {
  // Keyed by the number of the week, counted from 1, hence the `at + 1` below. With four weeks and
  // a project in the second alone, the texts are '', its title, '', ''.
  const projects = projectsByWeek(batch, tasks);
  // One that holds from the next month on is the one that was saved last.
  const { feePaise } = batch.upcomingFee ?? batch;
  // Null becomes an empty text, and so does a fee of 0: the field of a free batch stays blank
  // instead of showing a zero.
  return {
    createGroup: emptyBatch.createGroup,
    name: batch.name,
    description: batch.description ?? '',
    details: batch.details ?? '',
    days: batch.schedule?.days ?? [],
    time: batch.schedule?.time ?? emptyBatch.time,
    minutes: batch.durationMinutes,
    startsOn: batch.startsOn,
    endsOn: batch.endsOn ?? '',
    weeks: batch.weeks,
    seats: batch.capacity === null ? '' : String(batch.capacity),
    fee: feePaise > 0 ? fromPaise(feePaise) : '',
    feeMode: batch.feeMode,
    parts: batch.instalments ?? 1,
    graceDays: batch.graceDays,
    trial: batch.trial.kind,
    trialPrice: batch.trial.kind === 'paid' ? fromPaise(batch.trial.pricePaise) : '',
    delivery: batch.delivery,
    link: batch.meetingUrl ?? '',
    place: batch.location ?? '',
    asksFirst: batch.joinMode === 'request',
    forMinors: batch.forMinors,
    parentMustStay: batch.parentMustStay,
    level: batch.level,
    languages: batch.languages,
    hasProjects: projects.size > 0,
    projects: Array.from({ length: batch.weeks ?? 0 }, (_, at) => projects.get(at + 1)?.title ?? ''),
  };
}

type Span = Pick<Batch, 'startsOn' | 'endsOn'>;

/**
 * The check for an empty text matters in a new form, where both dates are '' and would otherwise
 * pass for one day.
 */
export const isOneDay = ({ startsOn, endsOn }: Span) => startsOn !== '' && startsOn === endsOn;

/** Another first day. What is held on one day only, such as a class for children, moves there as a whole. */
export const beginOn = (startsOn: string, before: Span): Partial<BatchText> =>
  startsOn && isOneDay(before) ? { startsOn, endsOn: startsOn, days: [weekdayOf(startsOn)] } : { startsOn };

/** Another last day. One day is paid for once, which nobody chose for the weeks that it becomes. */
export const endOn = (endsOn: string, text: Span): Partial<BatchText> =>
  isOneDay(text) && !isOneDay({ ...text, endsOn }) ? { endsOn, feeMode: 'monthly' } : { endsOn };

export type BatchError = 'name' | 'days' | 'start' | 'end' | 'fee' | 'trial' | 'link';

/**
 * The errors come in the order of the list below, whichever field was touched first.
 */
export function batchErrors(text: BatchText): BatchError[] {
  // Dates are compared as text, which works because the year comes first, then month and day. An
  // empty last day means no end and passes. A paid trial needs an amount above 0, while the fee
  // may be left empty. An empty link passes too, so a batch can be saved before its link is known.
  const found: [BatchError, boolean][] = [
    ['name', !text.name.trim()],
    ['days', text.days.length === 0 && !isOneDay(text)],
    ['start', !text.startsOn],
    ['end', text.endsOn !== '' && text.endsOn < text.startsOn],
    // What is no amount must not make a batch free.
    ['fee', text.fee.trim() !== '' && toPaise(text.fee) === null],
    ['trial', text.trial === 'paid' && !isOneDay(text) && !toPaise(text.trialPrice)],
    ['link', text.delivery === 'link' && !['empty', null].includes(meetingLinkProblem(text.link))],
  ];
  return found.filter(([, isWrong]) => isWrong).map(([error]) => error);
}

/**
 * Text of nothing but spaces is saved as null, not as an empty text.
 */
const orNull = (text: string) => text.trim() || null;

/** A class of one day has none to try it out. */
function trialOf(text: BatchText): Batch['trial'] {
  // Comes before the chosen trial, which may still be in the form from when the batch had more
  // days.
  if (isOneDay(text)) return { kind: 'none' };
  return text.trial === 'paid'
    ? { kind: 'paid', pricePaise: toPaise(text.trialPrice) ?? 0 }
    : { kind: text.trial };
}

/**
 * The choice of a group and the texts of the projects are not part of this body; a caller has to
 * deal with them separately.
 */
export function batchBody(text: BatchText, status: 'open' | 'draft', previousBatchId?: string): NewBatch {
  const feePaise = toPaise(text.fee) ?? 0;
  // Without a fee the mode goes back to monthly, which also clears the instalments below. A
  // one-time fee of 2400 in three parts keeps 3; with the fee emptied, they become null.
  const feeMode = feePaise > 0 ? text.feeMode : 'monthly';
  // The weekday of the date replaces whatever days were ticked, so the schedule cannot contradict
  // the date.
  const days = isOneDay(text) ? [weekdayOf(text.startsOn)] : text.days;
  // Filtering `WEEKDAYS` puts the days in the order of that list, however they were tapped, and
  // drops doubles. A link typed before the delivery was changed to something else is not sent.
  return {
    name: text.name.trim(),
    description: orNull(text.description),
    details: orNull(text.details),
    schedule: { days: WEEKDAYS.filter((day) => days.includes(day)), time: text.time },
    durationMinutes: text.minutes,
    startsOn: text.startsOn,
    endsOn: text.endsOn || null,
    capacity: text.seats.trim() === '' ? null : Number(text.seats),
    feePaise,
    feeMode,
    instalments: feeMode === 'one_time' && text.parts > 1 ? text.parts : null,
    weeks: text.weeks,
    level: text.level,
    languages: text.languages,
    ...(previousBatchId && { previousBatchId }),
    trial: trialOf(text),
    location: orNull(text.place),
    forMinors: text.forMinors,
    parentMustStay: text.forMinors && text.parentMustStay,
    joinMode: text.asksFirst ? 'request' : 'direct',
    graceDays: text.graceDays,
    delivery: text.delivery,
    meetingUrl: text.delivery === 'link' ? normalizeLink(text.link) || null : null,
    status,
  };
}

/** The last minute of a week, in India. */
export const projectDueAt = (startsOn: string, week: number) =>
  new Date(`${weekEnd(startsOn, week)}T23:59:00+05:30`).toISOString();
