/**
 * Wording for the result of a giveaway, for winners and others.
 */
export const hubV8CG = {
  resultMeta: (prize: string, entrants: number) => `${prize} · ${entrants} entered`,
  // With more at 0 the names are joined by "and"; otherwise commas join them: (['Asha', 'Ravi'],
  // 3) gives "Asha, Ravi and 3 more won".
  won: (names: string[], more: number) =>
    more ? `${names.join(', ')} and ${more} more won` : `${names.join(' and ')} won`,
  youWon: 'You won!',
  notThisTime: (entries: number) =>
    `Not this time. You had ${entries === 1 ? '1 entry' : `${entries} entries`}.`,
  youHad: (entries: number) => `You had ${entries === 1 ? '1 entry' : `${entries} entries`}`,
};
