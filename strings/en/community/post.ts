import { field } from '../feed/writing';

export const talk = {
  open: 'Open chat',
  talkIn: (group: string) => `Talk with everyone in ${group}.`,
};

export const post = {
  composer: field,
  ...talk,
  save: 'Save',
  saveMeta: 'Find it later under Me',
  share: 'Share',
  shareMeta: 'Send it to someone',
  reportMeta: (name: string) => (name ? `${name} and zelmora look at it` : 'The team looks at it'),
  pin: 'Pin',
  pinMeta: 'Keep it at the top of the chat',
  move: 'Move',
  moveMeta: 'Put it in another group or topic',
  unarchiveMeta: 'Put it back in the chat',
  deleteForEveryone: 'Delete for everyone',
};

export const scheduled = {
  note: 'Only you and your team see these.',
  when: (time: string) => `Goes out ${time}`,
  waits: 'Waits for you',
  edit: 'Edit',
  postNow: 'Post now',
  cancelCta: 'Cancel',
  postToChannel: 'Post to the channel',
};

export const wideC2 = {
  replyTo: (name: string) => `Reply to ${name}`,
};

export const membersPane = {
  channelCan: 'You can read, react and comment.',
};

export const groupFeed = {
  mutedWhy: (strikes: number, days: number, why: string) =>
    `${strikes === 1 ? '1 strike' : `${strikes} strikes`} in ${days} days${why ? `: ${why}` : ''}`,
};
