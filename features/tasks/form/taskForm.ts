/*
 * Carries a task between its stored shape and the text a form edits. A form starts from emptyTask
 * or textOfTask, and both give a TaskText, where numbers, words and money stay as typed.
 * problemOfTask names what still keeps the text from being sent, and bodyOfTask parses it into the
 * request. bodyOfTask refuses nothing by itself, so problemOfTask has to be asked first. Both read
 * the due date through dueOf.
 */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { NewTask, Task, TaskKind, WorkMedium } from '@/contract/tasks';
import { platformTime } from '@/core/clock/platformTime';
import { indiaField, indiaFieldTime } from '@/core/format/indiaField';
import { toPaise } from '@/core/format/money';
import { typedNumber } from '@/core/format/typedNumber';

/**
 * The types are drawn from these lists, so a preset added here also needs its days in DAYS before
 * dueOf can handle it.
 */
export const DUE_PRESETS = ['none', 'tomorrow', 'three', 'week', 'custom'] as const;
export type DuePreset = (typeof DUE_PRESETS)[number];
export const SCORINGS = ['none', 'plain', 'rubric'] as const;
export type TaskScoring = (typeof SCORINGS)[number];

export interface CriterionRow {
  name: string;
  points: string;
}

export interface TaskText {
  kind: TaskKind;
  title: string;
  instructions: string;
  accepts: WorkMedium[];
  due: DuePreset;
  /** Of "custom", as the text of a date field. */
  dueAt: string;
  groupId: string | null;
  scoring: TaskScoring;
  /**
   * Read only while scoring is "plain", as criteria are only for "rubric", so both can keep their
   * text when the choice changes.
   */
  outOf: string;
  criteria: CriterionRow[];
  /**
   * Parted by commas. Blank entries are dropped when sent: "cat, , dog" gives two words.
   */
  words: string;
  target: string;
  demo: { uploadId: string; name: string } | null;
  /** Only of a review that is paid for. */
  price: string;
}

export const emptyTask = (kind: TaskKind, accepts: WorkMedium[]): TaskText => ({
  kind,
  title: '',
  instructions: '',
  accepts,
  due: 'none',
  dueAt: '',
  groupId: null,
  scoring: 'none',
  outOf: '10',
  criteria: [{ name: '', points: '5' }],
  words: '',
  target: '',
  demo: null,
  price: '',
});

/**
 * A stored date comes back as "custom", because a preset counts from today and would move the date
 * on a later edit. A rubric wins over a top score when the scoring is chosen. Paise become rupees:
 * 4900 is shown as "49". The accepts array is the task's own, not a copy, so replace it instead of
 * changing it in place.
 */
export const textOfTask = (task: Task, demoName: string): TaskText => ({
  kind: task.kind,
  title: task.title,
  instructions: task.instructions ?? '',
  accepts: task.accepts,
  due: task.dueAt ? 'custom' : 'none',
  dueAt: indiaField(task.dueAt),
  groupId: task.groupId,
  scoring: task.rubric.length > 0 ? 'rubric' : task.maxScore ? 'plain' : 'none',
  outOf: String(task.maxScore ?? 10),
  criteria: task.rubric.map(({ criterion, maxPoints }) => ({ name: criterion, points: String(maxPoints) })),
  words: task.words.join(', '),
  target: task.target ?? '',
  demo: task.demo && { uploadId: task.demo.uploadId, name: demoName },
  price: task.service ? String(task.service.pricePaise / 100) : '',
});

const DAYS = { tomorrow: 1, three: 3, week: 7 } as const;

/** The presets end at 9 in the evening. */
export function dueOf(
  { due, dueAt }: Pick<TaskText, 'due' | 'dueAt'>,
  now = new Date(platformTime()),
): string | null {
  if (due === 'none') return null;
  if (due === 'custom') return indiaFieldTime(dueAt);
  // The day is counted from today's date in India, not on the device: on 3 May there, "three"
  // gives 6 May at 21:00.
  return indiaFieldTime(`${addDays(indiaDate(now.getTime()), DAYS[due])} 21:00`);
}

/**
 * Whole points, never below zero: "7.6" gives 8, and text without a number gives 0.
 */
export const pointsOf = (typed: string) => Math.max(0, Math.round(Number(typedNumber(typed) || 0)));

export type TaskProblem = 'title' | 'accepts' | 'due' | 'criteria' | 'price';

/**
 * The checks run in a fixed order and stop at the first hit, so a form with neither title nor
 * media reports "title".
 */
export function problemOfTask(text: TaskText, isPaid: boolean): TaskProblem | null {
  if (!text.title.trim()) return 'title';
  if (text.accepts.length === 0) return 'accepts';
  // Without this check a custom date that gives no time would be sent as null, the same as no due
  // date.
  if (text.due === 'custom' && !dueOf(text)) return 'due';
  // One named criterion is enough, since bodyOfTask leaves out the rows without a name.
  if (text.scoring === 'rubric' && !text.criteria.some(({ name }) => name.trim())) return 'criteria';
  return isPaid && !toPaise(text.price) ? 'price' : null;
}

/** What a task is set to, with null for none. */
export const bodyOfTask = (text: TaskText, isPaid: boolean): Omit<NewTask, 'publish'> => ({
  kind: text.kind,
  title: text.title.trim(),
  instructions: text.instructions.trim() || null,
  accepts: text.accepts,
  dueAt: dueOf(text),
  groupId: text.groupId,
  words: text.words
    .split(',')
    .map((word) => word.trim())
    .filter(Boolean),
  target: text.target.trim() || null,
  demoUploadId: text.demo?.uploadId ?? null,
  rubric:
    text.scoring === 'rubric'
      ? text.criteria.flatMap(({ name, points }) =>
          name.trim() ? [{ criterion: name.trim(), maxPoints: pointsOf(points) }] : [],
        )
      : [],
  maxScore: text.scoring === 'plain' ? Math.max(1, pointsOf(text.outOf)) : null,
  ...(isPaid && { reviewPricePaise: toPaise(text.price) ?? undefined }),
});
