export const courses = {
  free: 'Free',
  owned: 'Yours',
  finished: 'Finished',
  kinds: {
    video: 'Video',
    pdf: 'PDF',
    slides: 'Slides',
    text: 'Reading',
    quiz: 'Quiz',
    audio: 'Audio',
    assignment: 'Assignment',
  },
  dripOpens: (date: string, days: number) => `Opens ${date}, in ${days === 1 ? '1 day' : `${days} days`}`,
  dripOnDate: (date: string) => `Opens on ${date}`,
  dripAfterDays: (days: number) => `Opens after ${days === 1 ? '1 day' : `${days} days`}`,
  dripAfterEnrol: (days: number) => `Opens ${days === 1 ? '1 day' : `${days} days`} after joining`,
  certNoneBody: (course: string | null | undefined) =>
    `Finish every lesson${course ? ` of ${course}` : ''} and your certificate shows here, ready to share.`,
  lessons: (count: number) => (count === 1 ? '1 lesson' : `${count} lessons`),
  expiresAfter: (days: number) => `open for ${days === 1 ? '1 day' : `${days} days`}`,
  includedIn: (plan: string) => `Included in ${plan}`,
};
