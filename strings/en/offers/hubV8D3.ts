/**
 * Wording for a test: its marking, ranks and a member's score.
 */
export const hubV8D3 = {
  howItWorks: 'How it works',
  // Only the plus is added here, so a deduction must bring its own minus: (4, -1) gives "+4 right,
  // -1 wrong".
  marking: (correct: number, wrong: number) => `+${correct} right, ${wrong} wrong`,
  markingEnd: 'Marking',
  rankAfter: 'Ranks after it closes',
  rankEnd: 'Rank',
  scored: (score: number, of: number, rank: number | null) =>
    `You scored ${score} of ${of}${rank ? ` · rank ${rank}` : ''}`,
  notAttempted: 'You haven’t taken it yet',
};
