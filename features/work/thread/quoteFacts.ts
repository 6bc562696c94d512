/*
 * Turns a quote into pairs of label and value, so that QuoteBubble and QuoteCard show the same
 * facts in the same order.
 */
import type { WorkQuote } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/stringsFor';

import { ymd } from './workTimes';

/** What a quote promises, line by line. */
export function quoteFacts({ work: { quote: words } }: Strings, q: WorkQuote) {
  const { pricePaise, depositPaise } = q;
  // No deposit, or one of 0, adds no lines. A price of 150000 paise with 50000 first gives ₹500
  // and ₹1,000.
  const payments: [string, string][] = depositPaise
    ? [
        [words.first, rupees(depositPaise)],
        [words.rest, rupees(pricePaise - depositPaise)],
      ]
    : [];
  const facts: [string, string][] = [
    ...payments,
    [words.readyBy, ymd(q.deliverBy)],
    [words.changes, String(q.revisions)],
    [words.delivery, words.deliveryKind[q.delivery]],
  ];
  return facts.map(([label, value]) => ({ label, value }));
}
