/*
 * Turns raw subscriptions into what a subscriber list shows and exports. subscribersOf comes
 * first: it drops the statuses that have no place in the list and pairs the rest with a narrowed
 * status, which the row text, the tag and the CSV line then rely on. The functions for names and
 * photos need nothing but the member, so they also work on a subscription that was never listed.
 * Apart from saving the file, and the clock read for paused members, the results depend on the
 * arguments alone.
 */
import { csvFile } from '@/contract/agreed/csv';
import type { SubscriptionStatus } from '@/contract/subscriptions';
import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { platformTime } from '@/core/clock/platformTime';
import { dotted } from '@/core/format/dotted';
import { wholeRupees } from '@/core/format/money';
import { shortDate } from '@/core/format/shortDate';
import { SUBSCRIBER_STATUSES } from '@/core/queries/sales';
import type { EndKind, RowLead } from '@/kit/design/RowItem';
import { saveReport } from '@/media/downloadReport';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

export type SubscriberStatus = (typeof SUBSCRIBER_STATUSES)[number];

/** A subscription with the one status that it is listed under. */
export interface Subscriber {
  sub: CommunitySubscription;
  status: SubscriberStatus;
}

/** In the order of the chips. */
export const SUBSCRIBER_FILTERS = ['all', ...SUBSCRIBER_STATUSES] as const;

/**
 * `satisfies` makes the compiler demand a tag for every listed status, yet keeps the literal value
 * of each entry.
 */
export const STATUS_TAG = {
  active: 'tag-green',
  trialing: 'tag',
  past_due: 'tag-red',
  grace: 'tag-gold',
  paused: 'tag',
} satisfies Record<SubscriberStatus, EndKind>;

/**
 * A type guard, so that the status counts as a SubscriberStatus after the check and needs no cast.
 */
const isListed = (status: SubscriptionStatus): status is SubscriberStatus =>
  SUBSCRIBER_STATUSES.some((each) => each === status);

/**
 * An unlisted status yields an empty array, which flatMap swallows, so filtering and pairing
 * happen in one pass and the order of the input stays.
 */
export const subscribersOf = (subs: readonly CommunitySubscription[]): Subscriber[] =>
  subs.flatMap((sub) => (isListed(sub.status) ? [{ sub, status: sub.status }] : []));

export const memberName = ({ member }: Pick<CommunitySubscription, 'member'>) =>
  member.displayName ?? member.alias;

export const photoOf = (sub: Pick<CommunitySubscription, 'member'>): RowLead => ({
  k: 'photo',
  name: memberName(sub),
  uri: publicAssetUrl(sub.member.avatarKey),
});

/**
 * Picks the date that matters most for the status. A trial or grace end that is not set falls back
 * to the end of the current period, so a date is still shown.
 */
export function subscriberMeta({ sub, status }: Subscriber, { manageTab, subs }: Strings) {
  const words = manageTab.subscribers;
  const { product, currentPeriodEnd, trialEndsAt, graceEndsAt, pausedUntil } = sub;
  switch (status) {
    case 'trialing':
      return words.firstCharge(shortDate(trialEndsAt ?? currentPeriodEnd));
    case 'past_due':
      return words.declined(shortDate(currentPeriodEnd));
    case 'grace':
      return words.locks(shortDate(graceEndsAt ?? currentPeriodEnd));
    case 'paused':
      // Whoever takes a break still has what they paid for.
      return dotted(
        pausedUntil ? words.backOn(shortDate(pausedUntil)) : words.backAnyTime,
        Date.parse(currentPeriodEnd) > platformTime() && words.paidUntil(shortDate(currentPeriodEnd)),
      );
    // Of the listed statuses only "active" gets here.
    default: {
      // An imported subscription shows no price and is worded as ending, whatever
      // cancelAtPeriodEnd says.
      if (sub.imported) return words.endsOn(words.outside, shortDate(currentPeriodEnd));
      const interval = product.interval ?? 'month';
      const price = wholeRupees(product.pricePaise);
      // Widened to a partial record so that an interval without a word of its own compiles and
      // falls back to the raw interval.
      const billing: Partial<Record<string, string>> = subs.billing;
      const text =
        interval === 'month' ? words.perMonth(price) : words.per(price, billing[interval] ?? interval);
      return (sub.cancelAtPeriodEnd ? words.endsOn : words.renewsOn)(text, shortDate(currentPeriodEnd));
    }
  }
}

/** Quoted always. A spreadsheet would run "=1+1" as a formula, so such a text gets an apostrophe. */
const quoted = (text: string) => `"${(/^[=+\-@\t]/.test(text) ? `'${text}` : text).replaceAll('"', '""')}"`;

/**
 * The name and the plan are free text and go through quoted; the other cells cannot hold a comma
 * or a quote. Paise become rupees without padding, so 49900 gives 499 and 49950 gives 499.5. The
 * date keeps its first ten characters, as in 2027-01-31.
 */
export const subscriberCsvLine = ({ sub, status }: Subscriber) =>
  [
    quoted(memberName(sub)),
    status,
    quoted(sub.product.name),
    sub.product.pricePaise / 100,
    sub.currentPeriodEnd.slice(0, 10),
  ].join(',');

/**
 * Must stay in the order in which subscriberCsvLine joins its cells.
 */
const COLUMNS = ['member', 'status', 'plan', 'price_inr', 'period_end'];

/**
 * Each subscriber goes in as a row of one cell, because its line is already joined and quoted. The
 * count returned leaves out the header.
 */
export async function saveSubscribers(list: readonly Subscriber[]) {
  await saveReport('subscribers', csvFile([COLUMNS, ...list.map((each) => [subscriberCsvLine(each)])]));
  return list.length;
}
