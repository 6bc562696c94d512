import type { EarningsSummary } from '@/contract/earnings';
import type { NicheKey } from '@/contract/niche';
import { feeShare, wholeRupees } from '@/core/format/money';
import type { RowItem } from '@/kit/design/RowItem';
import type { Strings } from '@/strings/Strings';

/** What the last 30 days brought and took, a line for each. Whole rupees may add up to one more or less. */
export function lastDaysRows(
  summary: EarningsSummary,
  niche: NicheKey | null | undefined,
  { earn, earnings }: Pick<Strings, 'earn' | 'earnings'>,
  write = wholeRupees,
): RowItem[] {
  /** More may have come back with refunds than was taken. */
  const taken = (paise: number) => (paise < 0 ? `+${write(-paise)}` : `−${write(paise)}`);
  const { salesLast30Paise: sales, feeLast30Paise: fee, refundsLast30Paise: refunds } = summary;
  const { storeFeeLast30Paise: store, gatewayChargeLast30Paise: gateway } = summary;
  const count = summary.creditsLast30Count;
  // The fee holds that of paid chats, too, and refunds lower it: beside sales alone it would be no share of anything.
  const share = summary.creditsLast30Paise > 0 || refunds ? null : feeShare(fee, sales);
  const into = { k: 'io', dir: 'in', icon: 'arrowin', danger: false } as const;
  const out = { k: 'io', dir: 'out', icon: 'arrowout', danger: true } as const;
  const costs = [
    store && { key: 'store', text: earnings.storeFee, meta: earnings.storeFeeMeta, paise: store },
    gateway && {
      key: 'gateway',
      text: earnings.gatewayCharges,
      meta: earnings.gatewayChargesMeta,
      paise: gateway,
    },
  ];
  return [
    {
      key: 'sales',
      lead: into,
      text: earnings.salesShort,
      meta: (niche && earn.salesMetaNiche[niche]) || earn.salesMeta,
      ends: [{ k: 'val-in', text: `+${write(sales)}` }],
    },
    {
      key: 'credits',
      lead: into,
      text: earn.credits,
      meta: count > 0 ? earn.creditsCount(count) : earn.creditsMeta,
      ends: [{ k: 'val-in', text: `+${write(summary.creditsLast30Paise)}` }],
    },
    {
      key: 'fee',
      lead: out,
      text: earn.fee,
      meta: share === null ? earnings.platformFees : earn.feeMeta(share),
      ends: [{ k: 'val-out', text: taken(fee) }],
    },
    ...costs
      .filter((cost) => !!cost)
      .map(({ paise, ...cost }): RowItem => ({
        ...cost,
        lead: out,
        ends: [{ k: 'val-out', text: taken(paise) }],
      })),
    {
      key: 'refunds',
      lead: { ...out, danger: false },
      text: earnings.refunds,
      meta: refunds ? undefined : earn.noRefunds,
      ends: [{ k: 'val-out', text: refunds ? taken(refunds) : '₹0' }],
    },
  ];
}
