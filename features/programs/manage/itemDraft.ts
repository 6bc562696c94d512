import type { DayToSave, ProgramItem } from '@/contract/programs';

import { numbersOf, typedDetail } from '../programDays';

export interface ItemDraft {
  /** Tells the rows apart on this phone. */
  key: string;
  id?: string;
  title: string;
  detail: string;
  note: string;
  mediaId?: string;
  sets?: number;
  reps?: number;
  seconds?: number;
  part?: string;
  productId?: string;
  productName?: string;
  swaps?: string[];
  /** From 0.01 to 1, while a clip is on its way. */
  uploading?: number;
}

let made = 0;
const newKey = () => `d${Date.now()}-${(made += 1)}`;

export const newItem = (): ItemDraft => ({ key: newKey(), title: '', detail: '', note: '' });

export function draftOfItem(item: ProgramItem | DayToSave['items'][number]): ItemDraft {
  const { id, title, note, mediaId, sets, reps, seconds, part, productId, productName, swaps } = item;
  return {
    key: newKey(),
    id,
    title,
    // What was made of the numbers must follow them when they change.
    detail: typedDetail(item),
    note: note ?? '',
    mediaId: mediaId ?? undefined,
    sets,
    reps,
    seconds,
    part,
    productId,
    productName,
    swaps,
  };
}

/** The same content as a new item of another day. */
export const copyOf = (item: ProgramItem): ItemDraft => ({ ...draftOfItem(item), id: undefined });

export function toWire(draft: ItemDraft): DayToSave['items'][number] {
  const { id, mediaId, sets, reps, seconds, part, productId, productName, swaps } = draft;
  const detail = draft.detail.trim() || numbersOf(draft);
  const note = draft.note.trim();
  return {
    title: draft.title.trim(),
    ...(id && { id }),
    ...(detail && { detail }),
    ...(note && { note }),
    ...(mediaId && { mediaId }),
    ...(sets && { sets }),
    ...(reps && { reps }),
    ...(seconds && { seconds }),
    ...(part?.trim() && { part: part.trim() }),
    ...(productId && { productId, productName }),
    ...(swaps?.length && { swaps }),
  };
}

/** "12a" is 12; what begins with no number above 0 is none. */
export function wholeAbove0(text: string) {
  const number = Number.parseInt(text, 10);
  return number > 0 ? number : undefined;
}
