/** Rows of tests, and a test that was missed. */
export const tests = {
  segAttempts: 'Tries',
  segQuestions: 'Questions',
  segSettings: 'Settings',
  gateTitle: 'Tests are for members',
  gateBody: 'Join the community to take them.',
  missedTitle: 'You missed this one',
  // Each part is kept only when it has something to say: an empty day gives '' and zero people
  // give false, and the filter drops both before joining. ('Monday', 1) gives "It closed on
  // Monday. 1 person took it."; ('', 0) gives an empty string.
  missedBody: (day: string, taken: number) =>
    [
      day && `It closed on ${day}.`,
      taken > 0 && (taken === 1 ? '1 person took it.' : `${taken} people took it.`),
    ]
      .filter(Boolean)
      .join(' '),
  stillOpen: 'Still to see',
  finalRanks: 'Final ranks',
  topScore: (score: string) => `Best: ${score}`,
  nextRanked: 'The next one',
  openNow: 'Open now',
  openNowTill: (day: string) => `Open till ${day}`,
  see: 'See',
  start: 'Start',
  result: 'Result',
  manage: 'Manage',
  // Questions and minutes arrive as finished phrases, such as '10 questions' and '20 min', since
  // no unit is added here.
  rowDraft: (questions: string, minutes: string) => `Draft · ${questions} · ${minutes}`,
  rowNew: (questions: string, minutes: string) => `${questions} · ${minutes}`,
  // A null rank leaves the rank off: ('18', '20', null) gives "18 of 20", and rank 3 adds " · Rank
  // 3".
  rowAttempted: (score: string, of: string, rank: number | null) =>
    `${score} of ${of}${rank ? ` · Rank ${rank}` : ''}`,
  rowAttemptedNoScore: 'Taken. Your score comes later.',
  rowOpens: (when: string) => `Opens ${when}`,
  rowClosed: (when: string) => `Closed ${when}`,
  rowClosedNoDate: 'Closed',
  rowLocked: (series: string) => `Comes with ${series}`,
};
