/**
 * Holds the wording for reading, picking and starting chats: fixed lines as strings, and functions
 * where a name or a count belongs in the sentence. The functions keep no state and return finished
 * text. Names go in exactly as passed, so an empty one leaves a gap in the sentence.
 */
export const chats = {
  title: 'Messages',
  you: 'You:',
  team: 'Team:',
  said: (author: string) => `${author}:`,
  sending: 'Sending…',
  noMatch: 'Nothing here matches.',
  channelPrefix: 'Channel',
  aiDrafts: 'Replies for you to check',
  // The singular is a sentence of its own because the verb changes too: 1 gives "1 member waits
  // for you", 3 gives "3 members wait for you", and 0 takes the plural.
  aiDraftsReady: (count: number) =>
    count === 1 ? '1 member waits for you' : `${count} members wait for you`,
  aiDraftsMeta: 'AI wrote them. Nothing goes out until you say so.',
  tip: {
    gotIt: 'Got it',
    s1: 'Group chats',
    s1m: 'Everyone in the group can read along.',
    s2: 'Message the creator',
    s2m: 'Only the creator and their team read it.',
    s3: 'Your number stays private',
    s3m: 'Other members never see it.',
  },
};

export const wideChats = {
  pick: 'Pick a chat',
  pickWeb: 'Pick a chat to read it here',
  pickBody: (communities: string) => `Your groups and messages from ${communities} open here.`,
  pickWebBody: 'Your chats are on the left. You can also write to a creator.',
  messageCreator: 'Message a creator',
  messageCreatorSub: 'Pick whom to write to.',
  messageCreatorNone: 'Join a community first, then you can write to its creator.',
  failed: (name: string) => `Couldn’t open ${name}`,
  failedBody: 'Your messages are safe. Try again in a moment.',
  tryAgain: 'Try again',
  offlineThread: 'You’re offline. Older messages load when you’re back.',
  tryNow: 'Try now',
  popular: 'Popular communities',
  popularPurpose: 'Places where people like you talk every day.',
};
