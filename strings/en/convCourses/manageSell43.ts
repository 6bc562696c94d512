/**
 * Labels a course's student list; noteWatchedAt ties its state to having opened at least one
 * lesson, which sets it apart from “Not started”.
 */
export const manageSell43 = {
  titleStudents: 'Students',
  labelDownload: 'Download the list',
  statStudents: 'Students',
  statFinished: 'Finished',
  statAverage: 'Average',
  chipAll: 'All',
  chipLearning: 'Learning',
  chipFinished: 'Finished',
  chipNotStarted: 'Not started',
  noteWatchedAt:
    'They have opened at least one lesson. Nudge opens your chat with someone who has gone quiet.',
};
