/** What a purchase opens elsewhere in the app. */
export const unlocks = {
  program: (title: string) => `Unlocks ${title}`,
  programSub: 'A plan to follow day by day.',
  programs: 'Programs',
  tests: (count: number) =>
    `Unlocks ${count === 0 ? 'all its tests' : count === 1 ? '1 test' : `${count} tests`}`,
  testsSub: (open: number, toCome: number, over: number) => {
    if (toCome + over === 0) return open > 0 ? 'They open as soon as you pay.' : 'No tests in it yet.';
    const parts = [
      open > 0 && `${open} open now`,
      toCome > 0 && `${toCome} to come`,
      over > 0 && `${over} over (for practice)`,
    ];
    return parts.filter(Boolean).join(', ');
  },
  yourTests: (count: number) => (count === 1 ? 'Your test' : `Your ${count} tests`),
  yourTestsSub: 'Part of what you bought.',
  seeInside: 'See inside',
};
