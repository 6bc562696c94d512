import type { DayItemPill, DayWords } from './DayItem';

export const donePill = (words: DayWords): DayItemPill => ({ label: words.done, tone: 'green' });

export const livePill = (words: DayWords): DayItemPill => ({ label: words.liveNow, tone: 'red', dot: true });

export const metaLine = (...parts: (string | null | false | undefined)[]) =>
  parts.filter(Boolean).join(' · ') || null;
