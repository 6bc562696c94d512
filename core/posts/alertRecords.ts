import type { AlertOutcome, DealAlert, JobAlert, MarketNote, MarketView } from '@/contract/alertPosts';

import { fieldsOf, numberOf, oneOf, textOf } from './payloadFields';

export const MARKET_VIEWS: readonly MarketView[] = ['bullish', 'neutral', 'bearish'];

export function jobAlertOf(value: unknown): JobAlert | undefined {
  const job = fieldsOf(value);
  const [role, applyUrl] = [textOf(job.role), textOf(job.applyUrl)];
  if (!role || !applyUrl) return undefined;
  return {
    role,
    company: textOf(job.company) ?? '',
    location: textOf(job.location) ?? '',
    experience: textOf(job.experience) ?? '',
    jobType: textOf(job.jobType),
    salary: textOf(job.salary),
    summary: textOf(job.summary),
    deadline: textOf(job.deadline)?.slice(0, 10) ?? null,
    applyUrl,
  };
}

function snapshotOf(value: unknown): MarketNote['snapshot'] {
  const snapshot = fieldsOf(value);
  const [level, changePct] = [numberOf(snapshot.level), numberOf(snapshot.changePct)];
  if (level === undefined || changePct === undefined) return undefined;
  return { level, changePct, opensAt: textOf(snapshot.opensAt) ?? '', line: textOf(snapshot.line) };
}

export function marketNoteOf(value: unknown): MarketNote | undefined {
  const note = fieldsOf(value);
  const instrument = textOf(note.instrument);
  const view = oneOf(MARKET_VIEWS, note.view);
  const horizon = oneOf(['intraday', 'days', 'weeks', 'long'], note.horizon);
  if (!instrument || !view || !horizon) return undefined;
  const { entry, target, stopLoss } = fieldsOf(note.levels);
  return {
    instrument,
    view,
    horizon,
    levels: { entry: numberOf(entry), target: numberOf(target), stopLoss: numberOf(stopLoss) },
    educationOnly: note.educationOnly === true,
    dataAsOf: textOf(note.dataAsOf) ?? '',
    rationale: textOf(note.rationale) ?? '',
    snapshot: snapshotOf(note.snapshot),
    label: textOf(note.label),
  };
}

export function dealOf(value: unknown): DealAlert | undefined {
  const deal = fieldsOf(value);
  const [product, url] = [textOf(deal.product), textOf(deal.url)];
  const pricePaise = numberOf(deal.pricePaise);
  if (!product || !url || pricePaise === undefined) return undefined;
  return {
    product,
    pricePaise,
    wasPaise: numberOf(deal.wasPaise),
    store: textOf(deal.store) ?? '',
    url,
    endsAt: textOf(deal.endsAt) ?? null,
    coupon: textOf(deal.coupon),
    image: textOf(deal.image),
    adLabel: textOf(deal.adLabel),
    pickId: textOf(deal.pickId),
  };
}

export function outcomeOf(value: unknown): AlertOutcome | undefined {
  const outcome = fieldsOf(value);
  const result = oneOf(['target_hit', 'stop_hit', 'exited'], outcome.result);
  return result && { result, exitPrice: numberOf(outcome.exitPrice) };
}
