/*
 * Converts a course record into form values and back into a change for the server, and finds what
 * keeps a form from being saved. Numbers and amounts are text in the form, so that half-typed
 * input can exist, and settingsBody turns them into values within range. It replaces bad input
 * with defaults instead of failing, so settingsProblem has to run first wherever the person should
 * be told. The saving code also runs a fresh record through both conversions, to compare like with
 * like.
 */
import type { Course } from '@/contract/courses';
import type { CourseChange } from '@/contract/courseWrites';
import { isFreeCourse } from '@/core/format/coursePrice';
import { fromPaise, typedPaise } from '@/core/format/money';
import { dateToField } from '@/kit/dates/fieldDate';
import { isWebLink, normalizeLink } from '@/kit/richText/webLinks';
import type { Strings } from '@/strings/Strings';
import { endOfDay } from '@/kit/dates/dayEdges';

import { dripBody, dripReady } from '../drip';
import { type DripPick, dripRuleOf } from '../editor/dripPick';
import { plannedOf } from '../editor/plannedOf';
import type { CourseExpiryMode } from './accessSpan';

export interface CourseSettingsForm {
  title: string;
  description: string;
  details: string;
  outcomes: string;
  free: boolean;
  /** In rupees, as typed. */
  price: string;
  /**
   * Product ids of the plans that include the course. They stay here while free is on, but saving
   * then treats the list as empty.
   */
  plans: string[];
  /**
   * Saving leaves the course's communities alone when this is empty, so an empty list does not
   * remove the course from them.
   */
  communityIds: string[];
  span: CourseExpiryMode;
  /**
   * Text, and used only when the span is 'days'.
   */
  days: string;
  date: string;
  devices: number;
  certificate: boolean;
  passMark: string;
  watermark: boolean;
  pdf: boolean;
  languages: string[];
  /** Null until it is touched. */
  drip: DripPick | null;
  planned: string;
  endNote: string;
  weekly: boolean;
  call: boolean;
  /**
   * The weekday's position as text, counted from "0".
   */
  callDay: string;
  callTime: string;
  callUrl: string;
}

/** `heldPaise` is a price that waits on this phone: the record calls such a course free. */
export function settingsFormOf(course: Course, heldPaise: number | null): CourseSettingsForm {
  // A limit in days wins if a record has both kinds. A course counts as free only if the record
  // says so, no price is held here and the record does not mark one as waiting. The record's price
  // comes before a held one. The 90 days and 19:00 are there to fill the fields and are not sent
  // while the matching choice is off.
  const { expiresAfterDays, accessEndsAt, liveCall } = course;
  return {
    title: course.title,
    description: course.description ?? '',
    details: course.details ?? '',
    outcomes: course.outcomes.join('\n'),
    free: isFreeCourse(course) && !heldPaise && !course.priceWaits,
    price: fromPaise(course.price?.pricePaise || heldPaise),
    plans: course.includedInPlans.map(({ productId }) => productId),
    communityIds: course.communities.map(({ id }) => id),
    span: expiresAfterDays ? 'days' : accessEndsAt ? 'date' : 'forever',
    days: String(expiresAfterDays ?? 90),
    date: accessEndsAt ? dateToField(new Date(accessEndsAt), 'date') : '',
    devices: course.deviceLimit,
    certificate: course.certificateEnabled,
    passMark: String(course.passMark),
    watermark: course.watermark,
    pdf: course.allowPdfDownload,
    languages: course.languages,
    drip: null,
    planned: String(course.plannedLessons ?? ''),
    endNote: course.endNote ?? '',
    weekly: course.weeklyRelease,
    call: !!liveCall,
    callDay: liveCall?.day ?? '0',
    callTime: liveCall?.time ?? '19:00',
    callUrl: liveCall?.url ?? '',
  };
}

/** As the platform takes them. */
const OUTCOMES = { lines: 50, letters: 120 };

/**
 * Accepts all three kinds of line ending and drops blank lines, so "a", an empty line and " b "
 * become just "a" and "b".
 */
const typedLines = (text: string) =>
  text
    .split(/\r\n?|\n/)
    .map((line) => line.trim())
    .filter(Boolean);

/**
 * Cuts without a word. The save button refuses longer lines through outcomesProblem, so the cut
 * matters only where the body is built without that check.
 */
const outcomeLines = (text: string) => typedLines(text).map((line) => line.slice(0, OUTCOMES.letters));

export function settingsBody(form: CourseSettingsForm): CourseChange {
  // Being free overrides a price that is still in the field, and unreadable text counts as 0.
  // Either way the price is sent as null.
  const pricePaise = form.free ? 0 : (typedPaise(form.price) ?? 0);
  // Days left empty, unreadable or 0 become 90, and -5 becomes 1. A pass mark of 150 becomes 100,
  // and an empty one 70. The pass mark is left out entirely while the certificate is off, and the
  // opening rule while it is untouched, so neither overwrites what is saved.
  return {
    title: form.title.trim(),
    description: form.description.trim(),
    details: form.details.trim() || null,
    outcomes: outcomeLines(form.outcomes),
    price: pricePaise > 0 ? { pricePaise, billingRoute: 'psp' } : null,
    expiresAfterDays: form.span === 'days' ? Math.max(1, Number(form.days) || 90) : null,
    accessEndsAt: form.span === 'date' ? endOfDay(form.date) : null,
    deviceLimit: form.devices,
    certificateEnabled: form.certificate,
    ...(form.certificate && { passMark: Math.min(100, Math.max(1, Number(form.passMark) || 70)) }),
    watermark: form.watermark,
    allowPdfDownload: form.pdf,
    languages: form.languages,
    ...(form.drip && { drip: dripBody(dripRuleOf(form.drip)) }),
    plannedLessons: plannedOf(form.planned),
    endNote: form.endNote.trim() || null,
    weeklyRelease: form.weekly,
    liveCall: form.call ? { day: form.callDay, time: form.callTime, url: normalizeLink(form.callUrl) } : null,
  };
}

/** Buyers would read half a sentence. */
export function outcomesProblem({ outcomes }: CourseSettingsForm, { compose }: Pick<Strings, 'compose'>) {
  // Uses the uncut lines: after the cut in outcomeLines none could be too long.
  const lines = typedLines(outcomes);
  // Length counts UTF-16 units, not visible letters, so many emoji take two of the 120.
  const fits = lines.length <= OUTCOMES.lines && lines.every(({ length }) => length <= OUTCOMES.letters);
  return fits ? null : compose.linesFull(OUTCOMES.lines, OUTCOMES.letters);
}

/** What the save button says instead of saving. Without a price a course would be given to everybody. */
export function settingsProblem(
  form: CourseSettingsForm,
  { authoring, compose, courseForm, forms }: Strings,
) {
  // The checks run in order and the first problem is the one shown; null at the end means the form
  // can be saved.
  if (!form.title.trim()) return forms.needName;
  const tooLong = outcomesProblem(form, { compose });
  if (tooLong) return tooLong;
  // The limit is in paise, so a price below one rupee is refused. A course that belongs to a plan
  // needs no price of its own.
  if (!form.free && form.plans.length === 0 && (typedPaise(form.price) ?? 0) < 100)
    return courseForm.needPrice;
  if (form.span === 'date' && !form.date) return courseForm.needLastDay;
  // An untouched rule is null and is not checked, so an old saved one cannot block the other
  // settings.
  if (form.drip && !dripReady(dripRuleOf(form.drip))) return authoring.dripNeedsValue;
  if (form.call && !form.callTime) return courseForm.needCallTime;
  // The link is optional: an empty one passes, and one left in the field is ignored while the call
  // is off.
  return form.call && form.callUrl.trim() && !isWebLink(form.callUrl) ? forms.notALink : null;
}
