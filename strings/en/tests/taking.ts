/** Taking tests, and what comes of them. */
export const taking = {
  title: 'Tests',
  series: 'Test series',
  // Only 1 takes the singular, so an empty test reads "0 questions".
  questions: (count: number) => (count === 1 ? '1 question' : `${count} questions`),
  // Takes seconds, although the text speaks of minutes.
  minutes: (seconds: number) => {
    // Rounds to the nearest minute but does not go below 1: 20 seconds round to 0 and are lifted
    // to 1, while 90 seconds give 1.5 and round up to 2.
    const minutes = Math.max(1, Math.round(seconds / 60));
    // The comparison uses the rounded value, so 70 seconds also read "1 minute".
    return minutes === 1 ? '1 minute' : `${minutes} minutes`;
  },
  // Null or an empty string for wrong leaves out the second half: "4" and null give "+4 right".
  // The text "0" is not empty, so it would print "−0 wrong"; pass null when wrong answers cost
  // nothing. The signs are added here, so both values come without one.
  marks: (right: string, wrong: string | null) =>
    wrong ? `+${right} right, −${wrong} wrong` : `+${right} right`,
  kinds: { daily_quiz: 'Daily quiz', series: 'Test' },
  states: { open: 'Open', upcoming: 'Coming', closed: 'Closed', draft: 'Draft' },
  openTill: (when: string) => `Open till ${when}`,
  opensOn: (when: string) => `Opens ${when}`,
  opensBody: 'Come back then. Everybody has the same time.',
  timeMeta: 'The clock runs on when you leave.',
  maxScore: (score: string) => `${score} marks in all`,
  start: 'Start test',
  startLine: 'Your first try counts for the ranks.',
  startFailed: 'The test didn’t start. Try again.',
  lockedLine: 'It comes with its series.',
  buySeries: 'See the series',
  resume: 'Go on',
  running: 'Your test is running',
  runningBody: 'Your answers are saved. The clock runs on.',
  samples: 'Sample questions',
  samplesLine: 'See what the questions are like.',
  noSamples: 'No samples yet',
  noSamplesBody: 'A few questions will show up here.',
  // While it runs
  questionOf: (at: number, of: number) => `Question ${at} of ${of}`,
  previous: 'Back',
  next: 'Next',
  mark: 'Come back to it',
  unmark: 'Marked',
  clear: 'Clear answer',
  right: 'Right answer',
  wrong: 'Your answer',
  yours: 'You',
  legend: { current: 'This one', answered: 'Answered', open: 'Open' },
  // Expects the remaining time as finished text; this function does no counting down.
  timeLeft: (left: string) => `${left} left`,
  notSaved: 'Not saved yet. Your answer stays here and goes out as soon as you’re online.',
  countsInTime: 'Only what reaches us in time counts.',
  notHandedIn: 'That didn’t reach us. Check your network and hand in again.',
  timeUp: 'The time is up. Your result comes as soon as you’re online.',
  handIn: 'Hand in',
  handInTitle: 'Hand in your test?',
  /** The numbers of the first ones, and how many more there are. */
  unanswered: (numbers: string, more: number) =>
    more > 0
      ? `Questions ${numbers} and ${more} more have no answer yet.`
      : `${numbers.includes(',') ? `Questions ${numbers} have` : `Question ${numbers} has`} no answer yet.`,
  allAnswered: 'Every question has an answer.',
  goOn: 'Not yet',
  // Afterwards
  resultPage: 'Result',
  seeResult: 'See your result',
  /** Without the solutions nobody can tell on this device which ones arrived. */
  lateAnswers: (count: number, isSure: boolean) => {
    // Picks the subject together with a matching pronoun and verb, so both sentences below can
    // share them: 1 gives "One answer" with "it doesn’t", 3 gives "3 answers" with "they don’t".
    const [what, it] = count === 1 ? ['One answer', 'it doesn’t'] : [`${count} answers`, 'they don’t'];
    // With isSure the loss is stated as a fact; otherwise it is worded as a possibility. So 3 and
    // true give "3 answers reached us too late, so they don’t count."
    return isSure
      ? `${what} reached us too late, so ${it} count.`
      : `${what} may have reached us too late. If so, ${it} count.`;
  },
  scoreLater: 'Your score comes when the test closes',
  // "That" points back to the closing of the test, so this sentence needs scoreLater or a similar
  // line before it.
  scoreOn: (day: string) => `That is on ${day}.`,
  // Both scores are text, so decimals and their format are settled before the call.
  scoreOf: (score: string, of: string) => `${score} of ${of}`,
  scored: (score: string) => `${score} marks`,
  // For a rank without a known number of takers; rankOf is the form that also gives the total.
  rank: (rank: number) => `Rank ${rank}`,
  rankOf: (rank: number, of: number) => `Rank ${rank} of ${of}`,
  rankLater: 'Ranks come when the test closes.',
  taken: 'You have taken this test.',
  // The full stop belongs to both forms, so the result is used as a complete sentence.
  takenBy: (count: number) => (count === 1 ? '1 person took it.' : `${count} people took it.`),
  top: (score: string) => `Best: ${score}`,
  ranks: 'Ranks',
  noRanks: 'No ranks yet',
  noRanksBody: 'They show up once somebody has taken the test.',
  // "They" needs a text before it that names the ranks, such as noRanks.
  ranksOn: (day: string) => `They come when the test closes, on ${day}.`,
  comeLater: (what: 'ranks' | 'answers' | 'both', when: string | null) => {
    // The lookup covers the three values the type of what allows, so named is a text for each of
    // them. A new value needs an entry here as well as in the type.
    const named = { ranks: 'Ranks', answers: 'Answers', both: 'Ranks and answers' }[what];
    // The day is optional: "both" with null gives "Ranks and answers come when the test closes.",
    // and a day is added after a colon, before the full stop.
    return `${named} come when the test closes${when ? `: ${when}` : ''}.`;
  },
  you: 'You',
  attempts: 'Your tries',
  attemptNo: (number: number) => `Try ${number}`,
  bySubject: 'By subject',
  solutions: 'Answers explained',
  // Zero gets a phrase of its own, "Nothing wrong", where the plain form would read "0 wrong".
  wrongCount: (count: number) => (count === 0 ? 'Nothing wrong' : `${count} wrong`),
  picks: { all: 'All', wrong: 'Wrong', skipped: 'Left out', marked: 'Marked' },
  noneHere: 'Nothing here',
  shareResult: 'Share',
  // The test's name is placed in quotation marks here, so it is passed without them.
  shareScore: (score: string, of: string, test: string) => `I got ${score} of ${of} in “${test}”.`,
  marksTitle: 'Your marks',
  // "right" does not change with the number, so one form serves 1 and 12 alike.
  rightCount: (count: number) => `${count} right`,
  skippedCount: (count: number) => `${count} left out`,
  wentWrong: 'What went wrong',
  best: 'Best',
  // The marks are text, so the singular needs exactly "1"; "1.0" or "0.5" takes the plural.
  markCount: (marks: string) => (marks === '1' ? '1 mark' : `${marks} marks`),
  attemptGoneTitle: 'This result is gone',
  attemptGoneBody: 'It may belong to somebody else, or its test was removed.',
  backToTests: 'Back to tests',
  practice: {
    title: 'Practise again',
    /** A test that one never took. */
    firstTitle: 'Practise',
    line: 'As often as you like. It never counts.',
    counts: 'Practice counts for nothing but you.',
    // Tells three cases apart: null when there is no first try to speak of, an empty string when
    // there is one but no score to show, and otherwise the score as text.
    purpose: (first: string | null) => {
      // This has to come before the test below. An empty string and null are both falsy, so
      // without it somebody with no first try would read that it stays as it is.
      if (first === null) return 'Practice is not ranked.';
      // A score such as "12 of 20" is quoted at the end; an empty string gets the same promise
      // without a figure.
      return first
        ? `Practice is not ranked. Your first try stays: ${first}.`
        : 'Practice is not ranked. Your first try stays as it is.';
    },
    what: 'What to practise',
    only: { all: 'All questions', wrong: 'What went wrong', skipped: 'What you left out' },
    onlyMeta: {
      all: 'Some of each subject',
      wrong: 'From your last try',
      skipped: 'From your last try',
    },
    subjects: 'Subjects',
    timer: 'With a clock',
    reveal: 'Show each answer at once',
    // Puts the number of questions on the button: 1 gives "Start · 1 question", 10 gives "Start ·
    // 10 questions". startPlain is the label without a number.
    start: (count: number) => `Start · ${count === 1 ? '1 question' : `${count} questions`}`,
    startPlain: 'Start',
  },
  // The list
  toDo: 'To take',
  quizzes: 'Daily quizzes',
  done: 'Taken',
  allSeries: 'Series',
  mine: 'Yours',
  none: 'No tests yet',
  noneBody: 'New tests will show up here.',
  noneStaff: 'Set a test, a daily quiz or a whole series.',
  newTest: 'New test',
  newQuiz: 'Daily quiz',
  newSeries: 'New series',
  mocks: { done: (score: string, of: string) => `${score} of ${of}`, scored: 'Taken', locked: 'Locked' },
  errors: {
    'attempt.time_up': 'The time is up.',
    'attempt.submitted': 'You have handed this in.',
    'tests.closed': 'This test is closed.',
    'tests.not_open': 'This test has not opened yet.',
    'tests.locked': 'Get the series first, then take this test.',
    'tests.taken': 'You have taken this quiz.',
    'tests.not_taken': 'Take the test first. Then you can practise.',
    'tests.nothing_left': 'Nothing of this is left to practise.',
  },
};
