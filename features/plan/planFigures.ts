import type { CreatorPlan, PlanFee } from '@/contract/plans';
import { wholeRupees } from '@/core/format/money';
import { shortDate } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

const DAY_MS = 86_400_000;
const MIB = 1024 ** 2;
const GIB = 1024 ** 3;

export const feePct = (bps: number) => `${(bps / 100).toFixed(bps % 100 === 0 ? 0 : 1)}%`;

export const membershipFee = ({ fees }: CreatorPlan): Omit<PlanFee, 'kind'> =>
  fees.find(({ kind }) => kind === 'subscription') ?? { freeBps: 0, proBps: 0 };

export const netSavingPaise = (savingPaise: number, pricePaise: number) =>
  Math.max(0, savingPaise - pricePaise);

/** The sales in a month whose lower fee pays for Pro. */
export const breakEvenPaise = (pricePaise: number, freeBps: number, proBps: number) =>
  freeBps > proBps ? Math.ceil((pricePaise * 10_000) / (freeBps - proBps)) : null;

export const thousands = (paise: number) => Math.round(paise / 100_000);

export const storageText = (bytes: number) =>
  bytes >= GIB ? `${Math.round((bytes / GIB) * 10) / 10} GB` : `${Math.round(bytes / MIB)} MB`;

/** A short date without its year; empty for none. */
export const planDay = (moment: string | number | undefined) =>
  moment === undefined ? '' : shortDate(moment).replace(/ \d{4}$/, '');

/** The first day on the free plan's fees. */
export const backDay = ({ planRenewsAt }: CreatorPlan) =>
  planDay(planRenewsAt && Date.parse(planRenewsAt) + DAY_MS);

/** Never more than the whole trial: a page's clock may stand a little before its start. */
export const trialDaysLeft = ({ planRenewsAt, trialDays }: CreatorPlan, now: number) =>
  planRenewsAt
    ? Math.max(0, Math.min(trialDays || Infinity, Math.ceil((Date.parse(planRenewsAt) - now) / DAY_MS)))
    : 0;

/** How much of the trial is over, from 0 to 1. */
export function trialProgress(plan: CreatorPlan, now: number) {
  const start = Date.parse(plan.planStartedAt ?? '');
  const span = Date.parse(plan.planRenewsAt ?? '') - start;
  const byDays = plan.trialDays > 0 ? 1 - trialDaysLeft(plan, now) / plan.trialDays : 0;
  return Math.min(1, Math.max(0, span > 0 ? (now - start) / span : byDays));
}

/** What Pro is worth to this creator: by their own sales where it pays already, else from which sales on. */
export function worthOfPro(plan: CreatorPlan, texts: Strings['growth']['plan']) {
  const { freeBps, proBps } = membershipFee(plan);
  const keptPaise = netSavingPaise(plan.estimatedMonthlySavingPaise, plan.pricePaise);
  if (keptPaise > 0) return texts.netSaving(wholeRupees(keptPaise));
  const salesPaise = breakEvenPaise(plan.pricePaise, freeBps, proBps);
  return salesPaise ? texts.breakEven(wholeRupees(Math.max(1, thousands(salesPaise)) * 100_000)) : null;
}
