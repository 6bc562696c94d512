export const today = {
  upi: 'UPI',
  bank: 'Bank account',
  earnedToday: 'Earned today',
  failed: 'Couldn’t load today’s figures.',
  tryAgain: 'Try again',
  latestGroups: 'In your groups',
  alsoIn: 'You’re also in',
  next: {
    priority: {
      title: (count: number) => (count === 1 ? '1 paid question waits' : `${count} paid questions wait`),
      meta: 'Answer in time to keep the money',
      act: 'Answer paid questions',
      short: 'Answer',
    },
    held: {
      title: (count: number) => (count === 1 ? '1 post is held' : `${count} posts are held`),
      meta: 'Hidden until you decide',
      act: 'Review held posts',
      short: 'Review',
    },
    requests: {
      title: (count: number) => (count === 1 ? '1 person wants to join' : `${count} people want to join`),
      meta: 'They wait for your yes',
      act: 'See join requests',
      short: 'See',
    },
  },
  justCreated: {
    title: (name: string) => `${name} is open`,
    body: 'Send the link to your people, and greet them with a first post.',
    share: 'Share link',
    firstPost: 'Write a post',
    linkCopied: 'Link copied',
    shareFailed: 'Couldn’t share the link. Try again.',
  },
};
