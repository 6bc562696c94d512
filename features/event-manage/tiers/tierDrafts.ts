import { indiaDate } from '@/contract/agreed/indiaDates';
import type { TicketTier } from '@/contract/event';
import type { SentTier } from '@/contract/eventWrites';
import { platformTime } from '@/core/clock/platformTime';
import { indiaField, indiaFieldTime } from '@/core/format/indiaField';
import { fromPaise } from '@/core/format/money';

import { hasNumber, paiseOf, wholeOf } from '../fields/typedNumbers';

/** A tier while it is edited: its numbers and times are the texts of their fields. */
export interface TierDraft {
  key: string;
  id?: string;
  sold: number;
  name: string;
  price: string;
  seats: string;
  start: string;
  end: string;
  description: string;
  kit: boolean;
  classOnly: string;
}

export const MAX_TIERS = 10;

let made = 0;

const newTierKey = () => `new-${++made}`;

/** Of tiers that were stored: the keys of new ones count from 1 in each run of the app, and would come again. */
export const withNewKeys = (tiers: readonly TierDraft[]) =>
  tiers.map((tier) => (tier.id ? tier : { ...tier, key: newTierKey() }));

const UNSET = { sold: 0, seats: '', start: '', end: '', description: '', kit: false, classOnly: '' };

export const blankTier = (name: string, price = ''): TierDraft => ({
  key: newTierKey(),
  name,
  price,
  ...UNSET,
});

/** Without an end, the early price is what everybody pays: until another one is picked, it holds for half of the time. */
export function earlyTier(name: string, starts: string, now = platformTime()): TierDraft {
  const start = Date.parse(indiaFieldTime(starts) ?? '') || now;
  const end = `${indiaDate((now + start) / 2)} 23:59`;
  return { ...blankTier(name), end: Date.parse(indiaFieldTime(end)!) < start ? end : '' };
}

export const draftsOf = (tiers: readonly TicketTier[]) =>
  tiers
    .toSorted((a, b) => a.position - b.position)
    .map((tier): TierDraft => ({
      key: tier.id,
      id: tier.id,
      sold: tier.sold,
      name: tier.name,
      price: fromPaise(tier.pricePaise),
      seats: String(tier.seats ?? ''),
      start: indiaField(tier.salesStartAt),
      end: indiaField(tier.salesEndAt),
      description: tier.description ?? '',
      kit: tier.kit,
      classOnly: fromPaise(tier.classOnlyPricePaise),
    }));

export const tiersBody = (drafts: readonly TierDraft[]) =>
  drafts.map((draft): SentTier => ({
    ...(draft.id && { id: draft.id }),
    name: draft.name.trim(),
    description: draft.description.trim() || null,
    pricePaise: paiseOf(draft.price),
    seats: wholeOf(draft.seats) || null,
    salesStartAt: indiaFieldTime(draft.start),
    salesEndAt: indiaFieldTime(draft.end),
    kit: draft.kit,
    classOnlyPricePaise: draft.kit && hasNumber(draft.classOnly) ? paiseOf(draft.classOnly) : null,
  }));

export const lowestPaise = (drafts: readonly TierDraft[]) =>
  drafts.length > 0 ? Math.min(...drafts.map(({ price }) => paiseOf(price))) : 0;

export const isEarlyBird = ({ name }: TierDraft) => /early|अर्ली/i.test(name);

/** An early price that is left alone has no other one after it: once it ended, nobody could book. */
export function withoutTier(tiers: readonly TierDraft[], gone: TierDraft) {
  const left = tiers.filter((each) => each !== gone);
  return left.length === 1 ? left.map((only) => (isEarlyBird(only) ? { ...only, end: '' } : only)) : left;
}

export const isFreeTier = ({ price }: TierDraft) => price.trim() === '0';
