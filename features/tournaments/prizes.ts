import type { TournamentPrize } from '@/contract/tournaments';

/** Null for a prize that is not just money. */
export function prizeRupees(prize: string) {
  const digits = prize
    .trim()
    .match(/^₹\s*([\d,]+)$/)?.[1]
    ?.replaceAll(',', '');
  return digits && Number.isFinite(Number(digits)) ? Number(digits) : null;
}

/** Null unless every prize is money. */
export function prizePool(prizes: readonly TournamentPrize[]) {
  const amounts = prizes.flatMap(({ prize }) => prizeRupees(prize) ?? []);
  if (prizes.length === 0 || amounts.length < prizes.length) return null;
  return amounts.reduce((sum, amount) => sum + amount, 0);
}

/** "₹2.5k", from whole rupees. */
export function shortRupees(rupees: number) {
  if (rupees < 1000) return `₹${rupees}`;
  const thousands = rupees / 1000;
  return `₹${Number.isInteger(thousands) ? thousands : thousands.toFixed(1)}k`;
}
