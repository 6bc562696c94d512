import type { ProgramChange, ProgramDetail, ProgramKind, ProgramWeekBlock } from '@/contract/programs';
import type { NicheKey } from '@/contract/niche';

import { rupeesToPaise } from '../programDays';
import { fromPaise } from '@/core/format/money';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { plainDigits } from '@/kit/fields/digits';

export interface BlockRow {
  weeks: string;
  title: string;
  note: string;
}

/** What may stay of what was typed: "1-4". */
export const typedWeeks = (text: string) => plainDigits(text).replaceAll(/[^\d\-–]/g, '');

const WEEKS = /^(\d{1,2})(?:[-–](\d{1,2}))?$/;

/** Null for rows that overlap, run backwards or leave the program. One with a note alone is called by that. */
export function parseBlocks(rows: readonly BlockRow[], lastWeek: number): ProgramWeekBlock[] | null {
  const blocks: ProgramWeekBlock[] = [];
  for (const { weeks, ...words } of rows) {
    const [title, note = null] = [words.title, words.note].map((text) => text.trim()).filter(Boolean);
    if (!title) continue;
    const [, from, to] = WEEKS.exec(weeks.trim()) ?? [];
    if (!from) return null;
    blocks.push({
      from: Number(from),
      to: Number(to ?? from),
      title,
      note,
    });
  }
  const sorted = blocks.toSorted((a, b) => a.from - b.from);
  let end = 0;
  for (const { from, to } of sorted) {
    if (from < 1 || from > to || to > lastWeek || from <= end) return null;
    end = to;
  }
  return sorted;
}

export const rowOfBlock = ({ from, to, title, note }: ProgramWeekBlock): BlockRow => ({
  weeks: from === to ? String(from) : `${from}-${to}`,
  title,
  note: note ?? '',
});

/** A condition that was written once stays editable. */
export const conditionFieldApplies = (kind: ProgramKind, niche: NicheKey | null, condition: string) =>
  kind === 'meal' || niche === 'health_nutrition' || condition.trim() !== '';

export interface SettingsText {
  title: string;
  description: string;
  details: string;
  kind: ProgramKind;
  days: number;
  condition: string;
  sellsAlone: boolean;
  price: string;
  productId: string | null;
  checkinWeekday: number | null;
  checkinMetrics: string[];
  blocks: BlockRow[];
  /** Seven, Monday first. */
  pattern: string[];
  mondayStart: boolean;
}

export const settingsOf = (program: ProgramDetail): SettingsText => {
  const sellsAlone = program.sellPricePaise !== null;
  return {
    title: program.title,
    description: program.description ?? '',
    details: program.details ?? '',
    kind: program.kind,
    days: program.days,
    condition: program.condition ?? '',
    sellsAlone,
    price: fromPaise(program.sellPricePaise),
    productId: sellsAlone ? null : program.productId,
    checkinWeekday: program.checkinWeekday === null ? null : program.checkinWeekday % 7,
    checkinMetrics: program.checkinMetrics,
    blocks: program.weekBlocks.map(rowOfBlock),
    pattern: Array.from({ length: 7 }, (_, at) => program.weekPattern[at] ?? ''),
    mondayStart: program.mondayStart,
  };
};

export const lastWeekOf = (days: number) => Math.ceil(days / 7);

const orNull = (text: string) => text.trim() || null;

/** Null where the weeks do not fit. The two ways to sell clear each other. */
export function settingsBody(text: SettingsText): ProgramChange | null {
  const weekBlocks = parseBlocks(text.blocks, lastWeekOf(text.days));
  if (!weekBlocks) return null;
  const pattern = text.pattern.map((word) => word.trim());
  return {
    title: text.title.trim(),
    description: orNull(text.description),
    details: orNull(text.details),
    kind: text.kind,
    days: text.days,
    condition: orNull(text.condition),
    // A product of its own is the platform's: only another way of selling names one.
    ...(text.sellsAlone
      ? { sellPricePaise: rupeesToPaise(text.price) }
      : { sellPricePaise: null, productId: text.productId }),
    checkinWeekday: text.checkinWeekday,
    checkinMetrics: text.checkinMetrics,
    weekBlocks,
    weekPattern: pattern.some(Boolean) ? pattern : [],
    mondayStart: text.mondayStart,
  };
}

/** The notes of weeks are told apart by the week in which they begin. */
const listsOf = ({ checkinMetrics = [], weekBlocks = [] }: ProgramChange) => ({
  checkinMetrics,
  weekBlocks: weekBlocks.map((block) => ({ ...block, id: block.from })),
});

/** Only what was changed here: a colleague may have changed the rest, also another week’s notes. */
export function settingsChange(
  now: ProgramChange,
  { opened, typed }: Record<'opened' | 'typed', ProgramChange>,
) {
  const change = changedFields({ opened, typed });
  const both = onTopOf(listsOf(now), { opened: listsOf(opened), typed: listsOf(typed) });
  if (change.checkinMetrics) change.checkinMetrics = both.checkinMetrics;
  if (change.weekBlocks)
    change.weekBlocks = both.weekBlocks
      .map(({ id: _id, ...block }) => block)
      .toSorted((a, b) => a.from - b.from);
  return change;
}
