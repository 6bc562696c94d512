/*
 * Merges the imported work texts with the labels for tasks and clips. The spread comes first, so a
 * key written here replaces one of the same name from work.
 */
import { work } from './tasks/work';
export const tasks = {
  ...work,
  kinds: { practice: 'Practice', assignment: 'Assignment', project: 'Project', answer: 'Answer' },
  status: {
    todo: 'To do',
    submitted: 'Sent',
    reviewing: 'Being checked',
    returned: 'Checked',
    resubmit: 'Send again',
  },
  toReview: (count: number) => `${count} to review`,
  setTask: 'Set a task',
  sentCount: (count: number) => `${count} sent`,
  emptyCreator: 'No tasks yet',
  emptyCreatorBody: 'Set homework or a project. You see who sent it, and give each one your feedback.',
  emptyCreatorBodyPlain: 'Set some work, and give each member your feedback.',
  clips: {
    // Unlike toReview for tasks, this names the thing counted and so needs a singular: 1 gives "1
    // clip to review", 0 gives "0 clips to review".
    toReview: (count: number) => (count === 1 ? '1 clip to review' : `${count} clips to review`),
    ask: 'Ask for a clip',
    sent: (count: number) => (count === 1 ? '1 clip sent' : `${count} clips sent`),
    empty: 'No clips asked for yet',
    emptyBody: 'Ask your players for a short clip, and show them what to work on.',
  },
};
