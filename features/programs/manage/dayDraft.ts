import type { DayToSave, ProgramDay, ProgramItem } from '@/contract/programs';
import { onTopOf } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';

import { draftOfItem, type ItemDraft, toWire } from './itemDraft';

type Item = DayToSave['items'][number];

export interface DayValues {
  title: string;
  tip: string;
  /** With all fields, so that one that was emptied counts as a change. */
  items: Item[];
}

const ALL_FIELDS: Partial<Item> = {
  detail: undefined,
  note: undefined,
  mediaId: undefined,
  sets: undefined,
  reps: undefined,
  seconds: undefined,
  part: undefined,
  productId: undefined,
  productName: undefined,
  swaps: undefined,
};

const valueOf = (draft: ItemDraft, id: string | undefined) => ({ ...ALL_FIELDS, ...toWire(draft), id });

export const valuesOfDay = (day: Pick<ProgramDay, 'title' | 'tip' | 'items'> | undefined): DayValues => ({
  title: day?.title ?? '',
  tip: day?.tip ?? '',
  items: day?.items.map((item) => valueOf(draftOfItem(item), item.id)) ?? [],
});

const wordsIn = (day: ProgramDay | undefined) => {
  const { items, ...words } = valuesOfDay(day);
  return { ...words, items: items.map(({ id: _id, ...item }) => item) };
};

/** Whether a day holds something that another one does not say, too. */
export const hasOwnWords = (day: ProgramDay, other: ProgramDay | undefined) =>
  day.itemCount > 0 && !sameValue(wordsIn(day), wordsIn(other));

export const nameOfDraft = ({ id, key }: ItemDraft) => id ?? key;

/** What two colleagues may be writing at once. */
export const textsOfDay = ({ title, tip, items }: DayValues): Record<string, string> => ({
  title,
  tip,
  ...Object.fromEntries(
    items.flatMap((item) =>
      (['title', 'detail', 'note'] as const).map((name) => [`${item.id} ${name}`, item[name] ?? '']),
    ),
  ),
});

/** The texts of the form, without those of items that the day does not have. */
export const typedTexts = (
  { items, ...words }: { title: string; tip: string; items: readonly ItemDraft[] },
  now: DayValues,
) =>
  textsOfDay({
    ...words,
    items: items
      .filter((draft) => now.items.some(({ id }) => id === draft.id))
      .map((draft) => valueOf(draft, draft.id)),
  });

/** The day as it stands now, with what was changed here on top: a colleague may have written into it meanwhile. */
export function dayOnTopOf(
  now: DayValues,
  opened: DayValues,
  { items, ...words }: { title: string; tip: string; items: readonly ItemDraft[] },
) {
  // Whoever heard nothing back saves again: what has arrived is not added a second time.
  const arrived = now.items.filter(({ id }) => !opened.items.some((item) => item.id === id));
  const names = new Map<string | undefined, string>();
  const typed = {
    ...words,
    items: items.map((draft) => {
      const twin = arrived.find(
        ({ id }, at) => !draft.id && !names.has(id) && sameValue(arrived[at], valueOf(draft, id)),
      );
      if (twin) names.set(twin.id, draft.key);
      return valueOf(draft, twin?.id ?? nameOfDraft(draft));
    }),
  };
  const day = onTopOf(now, { opened, typed });
  const stored = new Set(now.items.map(({ id }) => id));
  return {
    title: day.title,
    tip: day.tip,
    /** By `nameOfDraft`, in their order. */
    names: day.items.map(({ id }) => names.get(id) ?? id),
    // A new item gets its id from the platform.
    items: day.items.map(({ id, ...item }): Item => ({ ...item, ...(id && stored.has(id) && { id }) })),
  };
}

/** What is typed into a day, and what the day said when that was begun. */
export interface DayTyping {
  title: string;
  tip: string;
  items: readonly ItemDraft[];
  over: DayValues;
}

/**
 * A form that was begun before the app was ended, as if it were begun on the day as it stands now. Null when the day
 * says the same by now.
 */
export function beganOnDay(now: DayValues, { over, ...words }: DayTyping) {
  // What is stored leaves out the empty fields.
  const opened = { ...over, items: over.items.map((item) => ({ ...ALL_FIELDS, ...item })) };
  const typed = { ...words, items: words.items.map((draft) => valueOf(draft, nameOfDraft(draft))) };
  const { title, tip, items } = dayOnTopOf(now, opened, words);
  if (sameValue({ title, tip, items }, now)) return null;
  return {
    title,
    tip,
    items: items.map((item) => draftOfItem(item)),
    over: onTopOf(now, { opened: typed, typed: opened }),
  };
}

interface SavedItems {
  sent: readonly ItemDraft[];
  saved: readonly ProgramItem[];
  /** By `nameOfDraft`. */
  ids: ReadonlyMap<string | undefined, string | undefined>;
}

/**
 * The items of a form that stays open after its save. What was not touched since shows what stands there now: a
 * colleague's words, which the next save would take for changed back.
 */
export function itemsAfterSave(all: readonly ItemDraft[], { sent, saved, ids }: SavedItems): ItemDraft[] {
  const mine = new Set(sent.map((item) => ids.get(nameOfDraft(item))));
  return [
    ...all
      .filter((item) => ids.has(nameOfDraft(item)) || !sent.some(({ key }) => key === item.key))
      .map((item) => {
        const id = ids.get(nameOfDraft(item)) ?? item.id;
        const stands = sent.includes(item) && saved.find((each) => each.id === id);
        return stands ? { ...draftOfItem(stands), key: item.key } : { ...item, id };
      }),
    ...saved.filter(({ id }) => id && !mine.has(id)).map(draftOfItem),
  ];
}
