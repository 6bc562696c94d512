import type { WorkOption, WorkStyle } from '@/contract/work';

/** Half the price, in whole rupees. */
export const halfDeposit = (pricePaise: number) => Math.round(pricePaise / 200) * 100;

export const mulBps = (paise: number, basisPoints: number) =>
  Math.floor((paise * basisPoints + 5000) / 10_000);

/** The fee is rounded payment by payment, so with a deposit it can differ by a paisa. */
export function quoteSplit(pricePaise: number, depositPaise: number | null | undefined, feeBps: number) {
  const firstPaise = Math.max(0, depositPaise ?? 0);
  const feePaise = mulBps(firstPaise, feeBps) + mulBps(pricePaise - firstPaise, feeBps);
  return { feePaise, netPaise: pricePaise - feePaise };
}

/** "2.5%" */
export const pct = (basisPoints: number) =>
  `${(basisPoints / 100).toLocaleString('en-IN', { maximumFractionDigits: 2 })}%`;

/** The id of the chosen choice, by the id of its option. */
export type Picks = Readonly<Record<string, string | undefined>>;

export const firstPicks = (options: readonly WorkOption[]): Picks =>
  Object.fromEntries(options.flatMap(({ id, choices: [first] }) => (first ? [[id, first.id]] : [])));

export const pickedChoices = (options: readonly WorkOption[], picks: Picks) =>
  options.flatMap((option) => {
    const choice = option.choices.find(({ id }) => id === picks[option.id]);
    return choice ? [{ option, choice }] : [];
  });

/**
 * As the platform counts them: at a fixed price, an option without a pick, or whose choice has gone, stands on its first
 * choice. Who asks for a price may want another colour than those.
 */
export const standingPicks = (
  { priceMode, options }: Pick<WorkStyle, 'priceMode' | 'options'>,
  picks: Picks,
): Picks => ({
  ...(priceMode === 'fixed' && firstPicks(options)),
  ...Object.fromEntries(pickedChoices(options, picks).map(({ option, choice }) => [option.id, choice.id])),
});

/** The picks that an earlier order names, line by line: "Size: 40". */
export const picksNamed = (options: readonly WorkOption[], named: string): Picks =>
  Object.fromEntries(
    options.flatMap(({ id, name, choices }) => {
      const choice = choices.find(({ label }) => named.split('\n').includes(`${name}: ${label}`));
      return choice ? [[id, choice.id]] : [];
    }),
  );

export const priceWithPicks = (
  { pricePaise, options }: Pick<WorkStyle, 'pricePaise' | 'options'>,
  picks: Picks,
) => pickedChoices(options, picks).reduce((sum, { choice }) => sum + choice.addPaise, pricePaise);

export function fromPaiseOf(offer?: { stylesFromPaise?: number | null; fromPaise?: number | null } | null) {
  const paise = offer?.stylesFromPaise ?? offer?.fromPaise ?? 0;
  return paise > 0 ? paise : null;
}
