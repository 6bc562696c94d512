/**
 * Progress lines for a course's students, from joined to finished, refunded or rated.
 */
export const courseStudents = {
  // For a finished student, so the total fills both places: 8 gives "8 of 8 lessons".
  allOf: (total: number, date: string) => `${total} of ${total} lessons · ${date}`,
  joined: (date: string) => `Joined ${date}`,
  boughtNotOpened: (date: string) => `Joined ${date} · not opened`,
  lessonOf: (current: number, total: number, when: string) => `Lesson ${current} of ${total} · ${when}`,
  daysAgo: (days: number) => (days === 1 ? 'yesterday' : `${days} days ago`),
  weeksAgo: (weeks: number) => (weeks === 1 ? '1 week ago' : `${weeks} weeks ago`),
  // An empty or null note leaves only the stars.
  ratedLine: (stars: number, note: string | null) => `★ ${stars}${note ? ` · “${note}”` : ''}`,
  finished: 'Finished',
  nudge: 'Nudge',
  refunded: (name: string) => (name ? `${name} was refunded` : 'Refunded'),
};
