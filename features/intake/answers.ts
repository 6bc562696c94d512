import type {
  IntakeAnswerItem,
  IntakeField,
  IntakeFieldType,
  IntakeForm,
  IntakeValue,
  IntakeValues,
} from '@/contract/intake';
import { dateParts } from '@/core/format/dates/dayWords';
import { dayOfKey } from '@/core/format/dayKeys';
import { threeLetterMonths, timeOf } from '@/core/format/shortDate';

import { isFileType, isNoneOption, isPickType } from './questions';

/** The answers while a form is open. A key without an entry is unanswered. */
export type IntakeDraft = Partial<IntakeValues>;

/** Under this they are kept while they are written. */
export const answersKey = ({ id }: Pick<IntakeForm, 'id'>) => `intake.${id}`;

type Given = IntakeValue | null | undefined;

/** "5 Sep 2024"; a text of another form stays as it is. */
export function fmtDate(value: string) {
  if (!/^\d{4}-\d{2}-\d{2}$/.test(value)) return value;
  return threeLetterMonths(dateParts(dayOfKey(value), { day: 'numeric', month: 'short', year: 'numeric' }));
}

/** "7:05 pm"; a text of another form stays as it is. */
export const fmtTime = (value: string) =>
  (/^\d{2}:\d{2}$/.test(value) && timeOf(`2026-01-01T${value}:00`)) || value;

export function answerText(type: IntakeFieldType, value: Given, yes: string, no: string) {
  if (value === null || value === undefined) return '';
  if (typeof value === 'boolean') return value ? yes : no;
  if (Array.isArray(value)) return value.join(', ');
  if (type === 'date') return fmtDate(String(value));
  return type === 'time' ? fmtTime(String(value)) : String(value);
}

/** The entries of a list answer; a single text is a list of one. */
export const listIn = (value: Given): string[] =>
  Array.isArray(value) ? value : typeof value === 'string' && value ? [value] : [];

export const photoIds = listIn;

/** What is sent for one question, if anything. A switch that nobody touched shows "no", and says so. */
function sentValue({ type }: IntakeField, value: Given) {
  if (type === 'toggle') return value === true;
  const sent = typeof value === 'string' ? value.trim() : value;
  return sent === '' || (Array.isArray(sent) && sent.length === 0) ? undefined : (sent ?? undefined);
}

export function answersToSend(fields: readonly IntakeField[], draft: IntakeDraft): IntakeValues {
  const answers: IntakeValues = {};
  for (const field of fields) {
    const value = sentValue(field, answerIn(draft, field.key));
    if (value !== undefined) answers[field.key] = value;
  }
  return answers;
}

/** Keys are made of what creators type, so one may be "constructor". */
export const answerIn = (draft: IntakeDraft, key: string) =>
  Object.hasOwn(draft, key) ? draft[key] : undefined;

/** The required questions that have no answer yet. */
export const missingKeys = (fields: readonly IntakeField[], draft: IntakeDraft) =>
  fields
    .filter((field) => field.required && sentValue(field, answerIn(draft, field.key)) === undefined)
    .map(({ key }) => key);

/** A multiple choice after one of its options was pressed. */
export function afterPress(selected: readonly string[], option: string) {
  if (selected.includes(option)) return selected.filter((each) => each !== option);
  return isNoneOption(option) ? [option] : [...selected.filter((each) => !isNoneOption(each)), option];
}

/** What the member answered last time, as far as the questions still ask for it. */
export function draftFrom(
  fields: readonly IntakeField[],
  last: { items: readonly Pick<IntakeAnswerItem, 'key' | 'type' | 'value'>[] } | null | undefined,
) {
  const draft: IntakeDraft = {};
  for (const { key, type, options = [] } of fields) {
    const item = last?.items.find((each) => each.key === key && each.type === type);
    const value = item?.value ?? null;
    const isOffered = !isPickType(type) || listIn(value).every((option) => options.includes(option));
    if (value !== null && isOffered) draft[key] = value;
  }
  return draft;
}

/**
 * What a form begins with, unless an answer is corrected. The next thing may be for somebody else: of what was told for
 * goods, only details of the member stay, or the next book would be signed for the last one's reader. A new report is
 * about new papers: the old ones would be sent, and paid for, once more.
 */
export function firstDraft(
  { ownerType, myAnswerId, fields }: Pick<IntakeForm, 'ownerType' | 'myAnswerId' | 'fields'>,
  last: Parameters<typeof draftFrom>[1],
) {
  const stays = ({ type, profileKey }: IntakeField) =>
    ownerType === 'product' ? Boolean(profileKey) : ownerType !== 'report_type' || !isFileType(type);
  return draftFrom(myAnswerId ? fields : fields.filter(stays), last);
}
