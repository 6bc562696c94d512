/** What a purchase opens elsewhere in the app. */
export const unlocks = {
  programs: 'Programs',
  yourTests: (count: number) => (count === 1 ? 'Your test' : `Your ${count} tests`),
  yourTestsSub: 'Part of what you bought.',
};
