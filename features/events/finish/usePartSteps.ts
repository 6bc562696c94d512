import type { Instalment, OwnTicket } from '@/contract/event';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import type { StepItem } from '@/kit/rows/StepLine';
import type { Strings } from '@/strings/Strings';

import { dayWords } from '../calls/callWords';

const DAY_MS = 86_400_000;

export function partTitle(words: Strings['community']['events']['state'], parts: Instalment[], at: number) {
  const later = at === 1 ? words.partSecond : words.partThird;
  const label = at === 0 ? words.partDeposit : at === parts.length - 1 ? words.partLast : later;
  return words.part(label, rupees(parts[at]!.amountPaise));
}

/** The steps of a ticket's payment plan; the note goes with the deposit once that is paid. */
export function usePartSteps({ instalments }: Pick<OwnTicket, 'instalments'>, now: number) {
  const words = useStrings().community.events.state;
  const firstOpen = instalments.findIndex(({ paidAt }) => !paidAt);

  function metaOf({ paidAt, late, dueAt }: Instalment, at: number, note: string | null) {
    if (paidAt) return words.paidOnDate(shortDate(paidAt), at === 0 ? note : null);
    const days = (Date.parse(dueAt) - now) / DAY_MS;
    if (late) return words.wasDue(dayWords(dueAt), Math.ceil(-days));
    return at === firstOpen ? words.dueIn(dayWords(dueAt), Math.ceil(days)) : words.dueOn(dayWords(dueAt));
  }
  return (note: string | null) =>
    instalments.map((part, at): StepItem => ({
      title: partTitle(words, instalments, at),
      meta: metaOf(part, at, note),
      state: part.paidAt ? 'done' : at === firstOpen ? 'now' : 'next',
    }));
}
