export const dm = {
  deleteTitle: 'Delete this message?',
  deleteEveryone: 'Delete for everyone',
  deleteEveryoneMeta: 'Nobody will see it any more',
  keepIt: 'Keep it',
};
