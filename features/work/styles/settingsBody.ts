import type { WorkSettings } from '@/contract/work';
import type { WorkLaneRow } from '@/contract/workRequests';
import { fromPaise, toPaise } from '@/core/format/money';

import { istDay } from '../workDays';

/** The settings as they are typed. What is not there is not sent. */
export interface SettingsFields {
  slots: string;
  from: string;
  intro: string;
  /** Null: back again. */
  awayUntil?: string | null;
  awayNote?: string;
  replyDays?: number;
  revisionsIncluded?: number;
}

/** A break that is over is none. */
export function settingsFields(saved: WorkSettings): SettingsFields {
  const isAway = saved.awayUntil !== null && saved.awayUntil > istDay();
  return {
    slots: saved.slotsPerMonth ? String(saved.slotsPerMonth) : '',
    from: fromPaise(saved.fromPaise),
    intro: saved.intro ?? '',
    awayUntil: isAway ? saved.awayUntil : null,
    awayNote: (isAway && saved.awayNote) || undefined,
    replyDays: saved.replyDays ?? undefined,
    revisionsIncluded: saved.revisionsIncluded ?? undefined,
  };
}

export function settingsBody(fields: SettingsFields): Partial<WorkSettings> {
  const { awayUntil, awayNote, replyDays, revisionsIncluded } = fields;
  const slots = Math.round(Number(fields.slots));
  return {
    slotsPerMonth: slots > 0 ? slots : null,
    fromPaise: toPaise(fields.from) || null,
    intro: fields.intro.trim() || null,
    ...(awayUntil !== undefined && { awayUntil }),
    ...(awayNote !== undefined && { awayNote: awayNote.trim() || null }),
    ...(replyDays !== undefined && { replyDays }),
    ...(revisionsIncluded !== undefined && { revisionsIncluded }),
  };
}

type Paid = Pick<WorkLaneRow, 'status' | 'readyBy' | 'balanceDuePaise'>;

/** Work that was promised for a day before its maker is back. A finished piece may wait for its buyer to pay the rest. */
export const dueBefore = (paid: readonly Paid[], back: string) =>
  paid.filter(
    ({ status, readyBy, balanceDuePaise }) =>
      !!readyBy && readyBy < back && !(status === 'proof_sent' && balanceDuePaise),
  ).length;
