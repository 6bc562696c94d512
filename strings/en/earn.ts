import type { NicheKey } from '@/contract/niche';

/** What the last 30 days brought. */
export const earn = {
  salesMeta: 'Plans, courses, shop',
  salesMetaNiche: {
    trading_finance: 'Research, plans and courses',
    exam_prep: 'Courses, tests and batches',
    fitness: 'Plans, programs, shop',
    cooking: 'Classes, recipes, shop',
    travel: 'Trips, plans, shop',
    spiritual_astrology: 'Reports, consults and plans',
  } as Partial<Record<NicheKey, string>>,
  credits: 'Paid with credits',
  creditsCount: (count: number) =>
    count === 1 ? '1 question, chat or tip' : `${count} questions, chats and tips`,
  creditsMeta: 'Paid questions, chats and tips',
  fee: 'zelmora’s fee',
  feeMeta: (share: number) => `${share}% of sales`,
  noRefunds: 'None in 30 days',
  earned: 'You earned',
  gst: (rate: string, amount: string) => `${rate} GST: ${amount}`,
  purpose: (several: boolean) =>
    several
      ? 'What you earned in all your communities, and when it reaches you.'
      : 'What you earned, and when it reaches you.',
};
