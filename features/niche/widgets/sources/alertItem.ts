import type { AlertPost, MarketNote } from '@/contract/alertPosts';
import { dotted } from '@/core/format/dotted';
import { shortUntil } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';

import { dayLabel, relativeWhen } from '../../widgetDates';
import { marketIsOpen, nextMarketOpen } from '../marketHours';
import type { WidgetItem } from '../WidgetItem';
import { type ItemScene } from './ItemScene';

export const noteTitle = ({ instrument, view, educationOnly }: MarketNote, { strings }: ItemScene) =>
  dotted(instrument, !educationOnly && strings.alertPosts.views[view]);

/** Whether the market is open, for a day without a note. */
export function marketItem({ now, strings }: ItemScene): WidgetItem {
  const { market, when } = strings.widgetCard;
  return marketIsOpen(now)
    ? { title: market.open, sub: market.closes }
    : { title: market.closed, sub: market.opens(relativeWhen(nextMarketOpen(now).at, now, when)) };
}

export function alertItem(alert: AlertPost, openCount: number, scene: ItemScene): WidgetItem {
  const { strings, to } = scene;
  const words = strings.widgetCard;
  const { jobAlert: job, deal, marketNote: note } = alert;
  const plain = {
    title: alert.body,
    postId: alert.messageId,
    cta: words.open,
    go: to(`alerts/${alert.messageId}`),
  };
  if (job)
    return {
      ...plain,
      title: job.role,
      sub: dotted(job.company, job.location),
      right: job.deadline ? { text: words.job.applyBy(dayLabel(job.deadline)), tone: 'meta' } : undefined,
      cta: words.job.see,
      second: openCount > 1 ? { title: words.job.all(openCount), go: to('alerts') } : undefined,
    };
  if (deal) {
    const { pricePaise, wasPaise = 0, endsAt } = deal;
    return {
      ...plain,
      title: deal.product,
      sub: deal.store,
      right: endsAt ? { text: words.deal.until(shortUntil(endsAt)), tone: 'hot', until: endsAt } : undefined,
      price: { now: rupees(pricePaise), was: wasPaise > pricePaise ? rupees(wasPaise) : undefined },
      smallPrint: deal.adLabel ?? words.deal.ad,
      cta: words.deal.see,
    };
  }
  if (!note) return plain;
  return {
    ...plain,
    title: noteTitle(note, scene),
    sub: note.rationale,
    right: { text: marketItem(scene).title, tone: marketIsOpen(scene.now) ? 'mint' : 'meta' },
    smallPrint: note.label ?? alert.disclaimer ?? strings.nicheA.today.researchOnly,
    cta: strings.nicheA.today.readNote,
  };
}
