/*
 * Checks what authors send for courses, modules, lessons, practice and the order of lessons. Small
 * checks that answer true or false are put together into one table per kind of change, and
 * `checker` turns each table into a function. That function copies the fields it knows into a new
 * object and refuses the request at the first one that fails, naming it.
 */
import type { DripRule, LessonPractice, QuizQuestion } from '@/contract/courses';
import type { CourseChange, CourseOrder, LessonChange, ModuleChange } from '@/contract/courseWrites';
import { refuse } from '../frame/Refusal';
import { isCount, listOf, orNone, record, text } from '../frame/checks';

type Check = (value: unknown) => boolean;

/**
 * `checker` counts on this not returning: it would store the bad value next.
 */
export const badCourse = (field: string) =>
  refuse(422, 'validation.failed', 'Some details of this course cannot be used', { field });

const between =
  (least: number, most: number): Check =>
  (value) =>
    isCount(value) && Number(value) >= least && Number(value) <= most;
const matches =
  (form: RegExp): Check =>
  (value) =>
    typeof value === 'string' && form.test(value);
const isSwitch: Check = (value) => typeof value === 'boolean';
const isTime: Check = (value) => typeof value === 'string' && !Number.isNaN(Date.parse(value));
/**
 * An empty text passes, to clear the link. What cannot be parsed has no protocol and fails, as
 * does `mailto:`.
 */
const isLink: Check = (value) =>
  text(2000)(value) && (value === '' || /^https?:$/.test(URL.parse(String(value))?.protocol ?? ''));

export const isIdList = listOf(text(200, 1), 500);

/**
 * Only the part that the rule needs is checked: `days` for `after_days`, `date` for `on_date`,
 * neither for `immediate`.
 */
const isDrip = orNone((value) => {
  const { rule, days, date }: DripRule = Object(value);
  if (rule === 'after_days') return between(1, 3650)(days);
  return rule === 'on_date' ? isTime(date) : rule === 'immediate';
});

const isQuestion: Check = (value) => {
  const { options, correct }: QuizQuestion = Object(value);
  const hasForm = record({
    kind: matches(/^(choice|truefalse)$/),
    prompt: text(1000, 1),
    options: listOf(text(200, 1), 12),
    explanation: orNone(text(1000)),
  });
  // The form comes first, since the rest reads `options` as a list. `correct` is an index from 0:
  // with four options, 0 to 3.
  if (!hasForm(value) || options.length < 2 || !between(0, options.length - 1)(correct)) return false;
  // Options that differ only in case or outer spaces count as the same: "Yes" and " yes" leave one
  // of two, and the question fails.
  return new Set(options.map((option) => option.trim().toLowerCase())).size === options.length;
};

/** Gives the fields that an author may write, and no others. */
const checker =
  <Change extends object>(checks: Record<keyof Change, Check>) =>
  (body: Change | undefined, ...needed: (keyof Change)[]) => {
    const change: Partial<Change> = {};
    for (const [field, check] of Object.entries<Check>(checks)) {
      // `Object` turns a missing body into an empty object, on which `Reflect.get` does not throw.
      const value: unknown = Reflect.get(Object(body), field);
      // A field left out stays out of the change, unless the caller needs it. Null is not left
      // out: it goes to the check.
      if (value === undefined && !needed.some((name) => name === field)) continue;
      if (!check(value)) badCourse(field);
      Object.assign(change, { [field]: value });
    }
    return change;
  };

/**
 * The table must have a check for every field of `CourseChange`, or it does not compile.
 */
export const checkCourse = checker<CourseChange>({
  title: text(120, 1),
  status: matches(/^(draft|published|archived)$/),
  description: orNone(text(2000)),
  details: orNone(text(12_000)),
  coverAssetId: orNone(text(200, 1)),
  price: orNone(record({ pricePaise: isCount, billingRoute: text(20, 1) })),
  priceWaits: isSwitch,
  planProductIds: isIdList,
  outcomes: listOf(text(120, 1), 50),
  drip: isDrip,
  deviceLimit: between(1, 5),
  watermark: isSwitch,
  allowPdfDownload: isSwitch,
  certificateEnabled: isSwitch,
  passMark: between(1, 100),
  languages: listOf(text(12, 1), 30),
  expiresAfterDays: orNone(between(1, 99_999)),
  accessEndsAt: orNone(isTime),
  plannedLessons: orNone(between(1, 500)),
  endNote: orNone(text(1000)),
  weeklyRelease: isSwitch,
  liveCall: orNone(
    record({ day: matches(/^[0-6]$/), time: matches(/^([01]?\d|2[0-3]):[0-5]\d$/), url: orNone(isLink) }),
  ),
});

export const checkModule = checker<ModuleChange>({
  title: text(120, 1),
  drip: isDrip,
  plannedLessons: orNone(between(1, 500)),
});

export const checkLesson = checker<LessonChange>({
  title: text(200, 1),
  isPreview: isSwitch,
  draft: isSwitch,
  assetId: text(200, 1),
  durationSeconds: isCount,
  content: record({ markdown: orNone(text(50_000)), questions: orNone(listOf(isQuestion, 100)) }),
  drip: isDrip,
});

export const checkPractice = checker<LessonPractice>({
  instructions: text(2000, 1),
  replyDays: between(1, 30),
});

/**
 * Only the form is checked here, not whether the ids belong to the course.
 */
export const checkOrder = checker<CourseOrder>({
  modules: listOf(record({ id: text(200, 1), lessonIds: isIdList }), 500),
});
