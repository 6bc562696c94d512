/**
 * Words the day's earnings and groups, and the first steps after a community has been created:
 * sharing its link and writing a first post.
 */
export const today = {
  upi: 'UPI',
  bank: 'Bank account',
  earnedToday: 'Earned today',
  failed: 'Couldn’t load today’s figures.',
  tryAgain: 'Try again',
  latestGroups: 'In your groups',
  alsoIn: 'You’re also in',
  justCreated: {
    title: (name: string) => `${name} is open`,
    body: 'Send the link to your people, and greet them with a first post.',
    share: 'Share link',
    firstPost: 'Write a post',
    linkCopied: 'Link copied',
    shareFailed: 'Couldn’t share the link. Try again.',
  },
};
