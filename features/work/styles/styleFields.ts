import type { NewWorkStyle, WorkStyle } from '@/contract/work';
import { fromPaise, toPaise } from '@/core/format/money';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { toCount } from '@/kit/fields/digits';
import type { Strings } from '@/strings/stringsFor';

import { draftProblem, fromDraft, type OptionDraft, toDraft, withStoredIds } from './optionDrafts';

/** A style as it is typed; its pictures are held apart. */
export interface StyleFields extends Pick<WorkStyle, 'name' | 'priceMode' | 'active'> {
  /** Null until it is chosen: then what is usual counts. */
  delivery: WorkStyle['delivery'] | null;
  price: string;
  days: string;
  changes: string;
  description: string;
  options: OptionDraft[];
}

/** Where people make things by hand, what they make is posted. */
const BY_HAND: readonly (string | null)[] = ['arts_crafts', 'cooking', 'lifestyle_fashion'];

export const usualDelivery = (niche: string | null = null) => (BY_HAND.includes(niche) ? 'parcel' : 'file');

export const fieldsOf = (style: WorkStyle | null): StyleFields => ({
  name: style?.name ?? '',
  priceMode: style?.priceMode ?? 'fixed',
  delivery: style?.delivery ?? null,
  active: style?.active ?? true,
  price: fromPaise(style?.pricePaise),
  days: String(style?.readyDays ?? 7),
  changes: String(style?.revisions ?? 1),
  description: style?.description ?? '',
  options: toDraft(style?.options),
});

export const bodyOf = (fields: StyleFields, sampleAssetIds: string[]): NewWorkStyle => ({
  name: fields.name.trim(),
  description: fields.description.trim() || null,
  priceMode: fields.priceMode,
  pricePaise: toPaise(fields.price) ?? 0,
  delivery: fields.delivery ?? 'file',
  readyDays: toCount(fields.days) ?? 0,
  revisions: toCount(fields.changes) ?? 0,
  sampleAssetIds,
  options: fromDraft(fields.options),
  active: fields.active,
});

/** What a save sends: a colleague may have changed the rest, also another choice of the same option. */
export function changeOf(now: WorkStyle, { opened, typed }: Record<'opened' | 'typed', NewWorkStyle>) {
  const mine = { ...typed, options: withStoredIds(typed.options, now.options) };
  return changedFields({ opened: now, typed: onTopOf<NewWorkStyle>(now, { opened, typed: mine }) });
}

/** What keeps a style from being saved, in words. */
export function styleProblem(fields: StyleFields, words: Strings['work']['styleForm']) {
  const { name, pricePaise, readyDays, revisions } = bodyOf(fields, []);
  if (!name) return words.needName;
  if (pricePaise < 100) return words.needPrice;
  if (readyDays < 1 || readyDays > 365) return words.needDays;
  if (revisions > 20) return words.needChanges;
  return draftProblem(fields.options, words);
}
