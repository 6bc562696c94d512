export const requests = {
  savedReplies: 'Saved replies',
  noSavedReplies: 'Replies that you send here are kept for the next time.',
  priorityQuestion: (credits: number) =>
    `Priority question · ${credits === 1 ? '1 credit' : `${credits} credits`}`,
  priorityDue: (left: string) => `${left} left to answer`,
  priorityLabel: 'Priority',
  answerThis: 'Answer this one',
  refundShort: 'Refund',
  refundMeta: (first: string, credits: number) =>
    `${first} gets ${credits === 1 ? '1 credit' : `${credits} credits`} back`,
  refundAsk: 'Give the credits back?',
  refundBody: (first: string, credits: number) =>
    `${first} gets ${credits === 1 ? '1 credit' : `${credits} credits`} back, and you earn nothing for this question. You can still answer it.`,
  refundDone: (first: string) => `${first} has the credits back`,
  replyTo: (first: string) => `Reply to ${first}`,
  seenAt: (time: string) => `Seen ${time}`,
  threadEmpty: (first: string) => `Write the first message to ${first}`,
  threadEmptyBody: 'Other members can’t see this chat.',
  foldCard: 'Fold the card away',
  sendReply: 'Send',
  openThread: 'Open chat',
  notSentTo: (first: string, why: string) => `Not sent to ${first}. ${why}`,
  autoSendOff: 'Auto-send is off',
};
