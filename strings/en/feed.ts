import { sending } from './feed/writing';
import { poll } from './feed/poll';
import { sched } from './feed/sched';
import { topic } from './feed/topic';
import { postLines } from './postLines';

export const feed = {
  end: 'That’s everything from your channels',
  ...sending,
  ...postLines,
  react: 'Love this',
  reactHint: 'Press and hold for more reactions',
  reactTitle: 'React',
  comments: {
    title: 'Comments',
    empty: 'No comments yet',
    emptyBody: 'Say something nice. You’re the first.',
    placeholder: 'Add a comment',
    off: 'Comments are off for this post.',
    replies: (count: number) => (count === 1 ? 'See 1 reply' : `See ${count} replies`),
  },
  reply: 'Reply',
  save: 'Save',
  delete: 'Delete',
  unpin: 'Unpin',
  report: 'Report',
  addPhrase: 'Hold posts with these words',
  restrict: 'Stop them posting',
  removeBan: 'Ban them',
  removeBanConfirm: (name: string) =>
    `${name} leaves this community and can’t come back. Their posts stay until you delete them.`,
  archive: 'Archive',
  unarchive: 'Bring back',
  uploading: (percent: number) => `Uploading, ${percent}%`,
  uploadLimit: (allowance: string, left: string) =>
    `You can upload ${allowance} a day. ${left} is left today.`,
  uploadLimitHint: 'It starts again tomorrow.',
  sched,
  moreOptions: 'More options',
  allowComments: 'Comments',
  commentsDefault: (on: boolean) => (on ? 'On in this group' : 'Off in this group'),
  silent: 'Send quietly',
  silentHint: 'No alert goes out',
  pinAfter: 'Pin it after sending',
  archiveAfter: 'Archive it later',
  archiveHint: 'It leaves the chat; you can bring it back.',
  archiveNever: 'Never',
  archiveChoices: [
    { hours: 24, label: 'After 1 day' },
    { hours: 72, label: 'After 3 days' },
    { hours: 168, label: 'After 7 days' },
  ],
  topic,
  pollTitle: 'New poll',
  poll,
  goLive: 'Go live',
};
