import type { DayToSave, ProgramItem } from '@/contract/programs';

import { draftOfItem, toWire } from './itemDraft';

/** One line of a quick plan: a meal or a step. */
export interface PlanLine {
  /** Tells the lines apart. */
  key: number;
  title: string;
  time: string;
  amount: string;
  /** With commas between them. */
  swaps: string;
  part?: string;
  /** What the editor of its day adds, such as a note or a clip: it stays. */
  more?: Partial<DayToSave['items'][number]>;
}

const MOST_SWAPS = 5;
let made = 0;

export const newLine = (part?: string): PlanLine => ({
  key: (made += 1),
  title: '',
  time: '',
  amount: '',
  swaps: '',
  ...(part && { part }),
});

/** Time and amount are stored as one text, and come back as the amount. */
export function lineOfItem(item: ProgramItem): PlanLine {
  const draft = draftOfItem(item);
  // Numbers that stand in the amount are changed there: beside "4 × 12", "3 × 12" would be wrong.
  const isInAmount = !!item.detail && !draft.detail;
  const kept = isInAmount ? { ...draft, sets: undefined, reps: undefined, seconds: undefined } : draft;
  const { title: _title, detail: _detail, swaps: _swaps, part: _part, ...more } = toWire(kept);
  return {
    ...newLine(item.part),
    title: item.title,
    amount: item.detail ?? '',
    swaps: item.swaps?.join(', ') ?? '',
    ...(Object.keys(more).length > 0 && { more }),
  };
}

/** What may stand in place of a meal. */
export const swapsIn = (text: string) =>
  [...new Set(text.split(',').map((piece) => piece.trim()))]
    .filter(Boolean)
    .map((piece) => piece.slice(0, 120))
    .slice(0, MOST_SWAPS);

export function itemOfLine({ title, time, amount, swaps, part, more }: PlanLine): DayToSave['items'][number] {
  const detail = [time.trim(), amount.trim()].filter(Boolean).join(' · ').slice(0, 60);
  const others = swapsIn(swaps);
  return {
    ...more,
    title: title.trim(),
    ...(detail && { detail }),
    ...(part && { part }),
    ...(others.length > 0 && { swaps: others }),
  };
}
