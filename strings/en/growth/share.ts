/** Posting something into several groups at once. */
export const share = {
  title: 'Post in your groups',
  purpose: 'Members see it as a card that they can open.',
  message: 'Your words',
  messageHint: 'Say why it is worth a look',
  choose: 'Choose groups',
  before: (price: string) => `${price} before`,
  groupsDone: (count: number) => (count === 1 ? 'Posted in 1 group' : `Posted in ${count} groups`),
  groupsFailed: (names: string) => `Couldn’t post in ${names}. Choose them again to retry.`,
};
