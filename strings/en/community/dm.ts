import { dmState } from './dmState';

export const dm = {
  state: dmState,
  deleteTitle: 'Delete this message?',
  deleteEveryone: 'Delete for everyone',
  deleteEveryoneMeta: 'Nobody will see it any more',
  keepIt: 'Keep it',
};
