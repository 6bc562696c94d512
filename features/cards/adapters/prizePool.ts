import { rupees } from '@/core/format/rupees';

/** The sum of several prizes, when each is an amount of rupees. */
export function prizePool(rows: readonly { prize: string }[], words: (amount: string) => string) {
  const prizes = rows.map(({ prize }) => prize.trim());
  if (prizes.length < 2 || !prizes.every((prize) => /^₹\s?[\d,]+$/.test(prize))) return null;
  const sum = prizes.reduce((all, prize) => all + Number(prize.replace(/\D/g, '')), 0);
  return sum > 0 ? words(rupees(sum * 100)) : null;
}
