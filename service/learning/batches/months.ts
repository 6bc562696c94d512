import { monthsLater } from '../../money/storedSubscriptions';
import { addDays, indiaDate } from '../indiaDays';
import type { StoredBatch } from './storedBatches';

// Months are India's, "2026-03". A monthly fee is for one of them.

export const thisMonth = () => indiaDate().slice(0, 7);

export const monthAfter = (month: string) => monthsLater(`${month}-01T12:00:00.000Z`, 1).slice(0, 7);

export const monthStart = (month: string) => new Date(`${month}-01T00:00:00+05:30`).toISOString();

type Span = Pick<StoredBatch, 'startsOn' | 'endsOn' | 'weeks'>;

/** It ends on a day, after so many weeks, or not at all. */
const lastDay = ({ startsOn, endsOn, weeks }: Span) =>
  endsOn ?? (weeks ? addDays(startsOn, weeks * 7 - 1) : null);

export const isOverOn = (batch: Span, date: string) => date > (lastDay(batch) ?? '~');

/** What the first fee is for. The rest of a month that has begun comes along free with the next one. */
export function firstMonth(batch: Span): { month: string; coversRest: boolean } {
  const today = indiaDate();
  if (batch.startsOn > today) return { month: batch.startsOn.slice(0, 7), coversRest: false };
  const next = monthAfter(thisMonth());
  const coversRest = !today.endsWith('-01') && !isOverOn(batch, `${next}-01`);
  return { month: coversRest ? next : thisMonth(), coversRest };
}
