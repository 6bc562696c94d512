import { dayGap } from '@/contract/agreed/indiaDates';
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
    const day = dayWords(dueAt);
    if (late) return words.wasDue(day, Math.ceil((now - Date.parse(dueAt)) / DAY_MS));
    // Counted in hours, what is due at the end of tomorrow would be two days away.
    const days = dayGap(dueAt, now);
    return at === firstOpen && days > 0 ? words.dueIn(day, days) : words.dueOn(day);
  }
  return (note: string | null) =>
    instalments.map((part, at): StepItem => ({
      title: partTitle(words, instalments, at),
      meta: metaOf(part, at, note),
      state: part.paidAt ? 'done' : at === firstOpen ? 'now' : 'next',
    }));
}
