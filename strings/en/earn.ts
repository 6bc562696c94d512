import type { NicheKey } from '@/contract/niche';

/** What the last 30 days brought. */
export const earn = {
  salesMeta: 'Plans, courses, tickets and your shop',
  salesMetaNiche: {
    trading_finance: 'Research, plans and courses',
    exam_prep: 'Courses, tests and batches',
    fitness: 'Plans, programs and your shop',
    cooking: 'Classes, recipes and your shop',
    travel: 'Trips, plans and your shop',
    spiritual_astrology: 'Reports, consults and plans',
  } as Partial<Record<NicheKey, string>>,
  credits: 'Paid with credits',
  creditsCount: (count: number) => (count === 1 ? '1 question or tip' : `${count} questions and tips`),
  creditsMeta: 'Paid questions and tips',
  fee: 'zelmora’s fee',
  feeMeta: (share: number) => `${share}% of sales`,
  noRefunds: 'None in 30 days',
  earned: 'You earned',
  gst: (rate: string, amount: string) => `Includes ${rate} GST: ${amount}`,
  purpose: (several: boolean) =>
    several
      ? 'What you earned in all your communities, and when it reaches you.'
      : 'What you earned, and when it reaches you.',
};
