export const tournamentLines = {
  freeNote: 'Playing is free. Pay nobody for a place.',
  lastBracket: 'The matches',
  liveOn: (day: string) => `On ${day}`,
  results: 'Results',
};
