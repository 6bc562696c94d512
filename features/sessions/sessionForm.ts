import type { EventChange } from '@/contract/eventWrites';
import { indiaFieldTime } from '@/core/format/indiaField';
import { toPaise } from '@/core/format/money';
import { linkToSave, meetingLinkProblem } from '@/kit/richText/webLinks';

export const SESSION_MINUTES = [30, 45, 60, 90] as const;

export interface SessionText {
  title: string;
  link: string;
  /** The text of a date-and-time field. */
  start: string;
  minutes: number;
  seats: number;
  isFree: boolean;
  price: string;
  remindMembers: boolean;
}

export type SessionProblem = 'title' | 'start' | 'link' | 'price';

/** A draft may still lack its link. */
export function sessionProblem(text: SessionText, publishes: boolean): SessionProblem | null {
  if (!text.title.trim()) return 'title';
  if (!indiaFieldTime(text.start)) return 'start';
  const link = meetingLinkProblem(text.link);
  if (link && (publishes || link !== 'empty')) return 'link';
  return text.isFree || toPaise(text.price) ? null : 'price';
}

/** Only for a form without a problem. */
export function sessionBody(text: SessionText, tierName: string) {
  const startsAt = indiaFieldTime(text.start)!;
  return {
    title: text.title.trim(),
    meetingUrl: linkToSave(text.link) ?? '',
    startsAt,
    endsAt: new Date(Date.parse(startsAt) + text.minutes * 60_000).toISOString(),
    seats: text.seats,
    tiers: [
      {
        name: tierName,
        description: null,
        pricePaise: text.isFree ? 0 : (toPaise(text.price) ?? 0),
        seats: text.seats,
        salesStartAt: null,
        salesEndAt: null,
        kit: false,
        classOnlyPricePaise: null,
      },
    ],
    remindMembers: text.remindMembers,
  } satisfies EventChange & { remindMembers: boolean };
}
