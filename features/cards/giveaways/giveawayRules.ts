import type { GiveawayEntry, GiveawayEntryMethods, GiveawayInfo } from '@/contract/giveaways';
import { platformTime } from '@/core/clock/platformTime';
import { threeLetterMonths } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

import { clockLabel, monthOf, weekdayOf } from '../kit/cardDates';

export function timeLeft(endsAt: string, now: number) {
  const minutes = Math.max(0, Math.floor((Date.parse(endsAt) - now) / 60_000));
  return { d: Math.floor(minutes / 1440), h: Math.floor((minutes % 1440) / 60), m: minutes % 60 };
}

export function leftOf(endsAt: string, strings: Strings, now: number = platformTime()) {
  const { d, h, m } = timeLeft(endsAt, now);
  return strings.community.give.left(d, h, m);
}

/** "Mon 5 Jan, 9 pm", in the phone's own zone. */
export const giveawayWhen = (iso: string) =>
  `${weekdayOf(iso)} ${new Date(iso).getDate()} ${threeLetterMonths(monthOf(iso))}, ${clockLabel(iso)}`;

const WAYS = ['join', 'share', 'referral', 'answer'] as const;
export type WayKey = (typeof WAYS)[number];

export const wayKeys = (methods: GiveawayEntryMethods) => WAYS.filter((way) => methods[way]);

/** Whether sharing would give one more entry. */
export const shareAdds = (methods: GiveawayEntryMethods, entry: GiveawayEntry | null, isOpen: boolean) =>
  isOpen && methods.share && entry !== null && !entry.shared;

export const winnersShort = (names: readonly string[]) => ({
  names: names.slice(0, 2),
  more: Math.max(0, names.length - 2),
});

/** What the button of a giveaway that is not drawn does next. The team does not take part. */
export function nextStep(
  { status, endsAt, entryMethods, myEntry }: GiveawayInfo,
  staff: boolean,
  now: number,
) {
  const isOpen = status === 'open' && Date.parse(endsAt) > now;
  if (!isOpen) return 'over';
  if (staff) return 'view';
  if (entryMethods.answer && !myEntry?.answer) return 'answer';
  if (!myEntry) return 'enter';
  return shareAdds(entryMethods, myEntry, isOpen) ? 'share' : 'view';
}
