import type { DayToSave, ProgramDay } from '@/contract/programs';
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

export const nameOfDraft = ({ id, key }: ItemDraft) => id ?? key;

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
