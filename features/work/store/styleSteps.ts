/*
 * Turns a style into step rows. A fixed price opens with one order step showing the amount; any
 * other price mode opens with a brief and then a quote. Both end with making and accepting.
 */
import type { WorkStyle } from '@/contract/work';
import { rupees } from '@/core/format/rupees';
import type { StepItem } from '@/kit/rows/StepLine';
import type { Strings } from '@/strings/stringsFor';

/** How ordering a style goes, from the first word to the creator's pay. */
export function styleSteps({ work }: Strings, style: WorkStyle, first: string): StepItem[] {
  const words = work.store.steps;
  const { priceMode, pricePaise, delivery, readyDays, revisions } = style;
  const made = (delivery === 'file' ? words.file : words.parcel)(readyDays);
  // Zero revisions leave this empty, so the make step shows only its ready time.
  const free = revisions > 0 ? ` · ${words.changes(revisions)}` : '';
  const begin: StepItem[] =
    priceMode === 'fixed'
      ? [{ title: words.order, meta: words.held(rupees(pricePaise)), state: 'now' }]
      : [
          { title: words.brief, meta: words.briefFree, state: 'now' },
          { title: words.quote(first), meta: words.quoteLine },
        ];
  return [
    ...begin,
    { title: words.make(first), meta: `${made}${free}` },
    { title: words.accept, meta: words.acceptLine(first) },
  ];
}
