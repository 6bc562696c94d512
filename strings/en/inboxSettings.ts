import { replies } from './p17Settings/replies';

export const inboxSettings = {
  allowed: 'Allowed',
  closed: 'Closed',
  credits: (count: number, price: string) =>
    `${count} ${count === 1 ? 'credit' : 'credits'} · about ${price}`,
  hours: (count: number) => (count === 1 ? '1 hour' : `${count} hours`),
  hoursHint: 'After this, the member gets their credits back.',
  perDay: (count: number) => `${count} free ${count === 1 ? 'message' : 'messages'} a day`,
  noLimit: 'No limit',
  limitHint: 'Up to 100. Type 0 for no limit.',
  topics: 'What members can ask about',
  noTopics: 'Anything',
  topicsHint: 'Up to 8 topics, with commas between them.',
  saved: 'Message settings saved',
  storage: {
    title: 'Chat storage',
    amount: (used: string, all: string) => `${used} of ${all} used`,
    hint: 'Photos, files, voice notes and videos in groups and direct messages.',
    almostFull: 'Almost full. Delete old media to make room.',
    full: 'Full. Nobody can send new media until there is room.',
  },
  replies: {
    ...replies,
    words: (words: string) => `Mentions ${words}`,
    noWords: 'A message with your words',
    wordsHelp: 'Sent when a message has one of the words you choose.',
    whenHint: 'A message has one of these words. Put commas between them.',
    whenExample: 'price, fees, timings',
    reply: 'Your reply',
    needWords: 'Add at least one word',
    needReply: 'Write your reply',
    remove: 'Delete this reply',
    removeTitle: 'Delete this auto reply?',
  },
};
