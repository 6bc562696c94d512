/**
 * Wording for the card that shows what comes next in a community: a scrim, workshop, cohort week,
 * lesson, routine or activity. Kick lines are the small heading and name the thing or its time;
 * the rest are details and buttons. The separate problems object covers the practice that belongs
 * to a live class.
 */
export const today = {
  scrimKick: (when: string) => `Next scrim · ${when}`,
  scrimLine: (clock: string) => `The room opens at ${clock}`,
  // A limit of 0 means none is shown: (5, 16) gives "5 of 16 squads in", (5, 0) gives "5 squads
  // in".
  squadsIn: (count: number, most: number) =>
    most > 0 ? `${count} of ${most} squads in` : count === 1 ? '1 squad in' : `${count} squads in`,
  seeDetails: 'See details',
  registerSquad: 'Register squad',
  workshopKick: (when: string) => `Next workshop · ${when}`,
  seatsTaken: (taken: number, seats: number) => `${taken} of ${seats} seats taken`,
  seeWorkshop: 'See workshop',
  addToCalendar: 'Add to calendar',
  mastermindKick: 'Mastermind',
  howItWorks: 'How it works',
  applyNow: 'Apply now',
  // The batch is passed first but shown last: ('Batch A', 2, 6) gives "Week 2 of 6 · Batch A".
  cohortKick: (batch: string, week: number, of: number) => `Week ${week} of ${of} · ${batch}`,
  liveClass: (when: string) => `Live class ${when}`,
  openWeek: 'Open this week',
  courseKick: 'Your course',
  lessonOf: (lesson: number, count: number) => `Lesson ${lesson} of ${count}`,
  continueLesson: (lesson: number) => `Continue with lesson ${lesson}`,
  seeCourse: 'See course',
  amRoutine: 'Morning routine',
  pmRoutine: 'Evening routine',
  startRoutine: 'Start routine',
  continueRoutine: 'Continue routine',
  switchToAm: 'Morning steps',
  switchToPm: 'Evening steps',
  dayOf: (day: number, days: number) => `Day ${day} of ${days}`,
  wordKick: 'Word of the day',
  activityKick: 'Today’s activity',
  // For a baby under one the age text is ignored.
  forChild: (age: string, underOne: boolean) =>
    underOne ? 'Today, for your baby' : `Today, for ages ${age}`,
  seeHow: 'See how',
  changeAge: 'Change age',
};

export const problems = {
  beforeClass: (when: string, count: number) =>
    `Live class ${when} · ${count === 1 ? '1 problem' : `${count} problems`} this week`,
  // Solved comes before the total: (2, 5) gives "Problems: 2 of 5".
  mini: (solved: number, count: number) => `Problems: ${solved} of ${count}`,
};
