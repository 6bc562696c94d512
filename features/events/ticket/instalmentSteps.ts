import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Instalment } from '@/contract/event';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import type { StepItem } from '@/kit/rows/StepLine';
import type { Strings } from '@/strings/Strings';

export const partWords = ({ label, amountPaise }: Instalment) => `${label} · ${rupees(amountPaise)}`;

export function instalmentSteps(parts: readonly Instalment[], words: Strings['events']['ticket']) {
  const next = parts.find(({ paidAt }) => !paidAt);
  return parts.map((part): StepItem => {
    const title = partWords(part);
    if (part.paidAt) return { title, meta: words.paid, state: 'done' };
    const day = shortDate(asInIndia(part.dueAt));
    return {
      title,
      meta: part.late ? `${words.late} · ${day}` : words.due(day),
      state: part === next ? 'now' : 'next',
    };
  });
}
