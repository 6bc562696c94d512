export const dmState = {
  leftTitle: (community: string) =>
    community ? `You’re no longer in ${community}` : 'You’re no longer in this community',
  leftBody: (name: string) => `Only members can write to ${name}.`,
  seeCommunity: 'See the community',
  failedTitle: (name: string) => `Couldn’t load your chat with ${name}`,
  failedBody: 'Your messages are safe. Check your internet and try again.',
  tryAgain: 'Try again',
  blockedTitle: (name: string) => `You blocked ${name}`,
  blockedBody: (name: string) => `${name} can’t write to you here, and you can’t write either.`,
  unblock: 'Unblock',
  mutedTitle: (date: string) => `You can write again on ${date}`,
  mutedBody: (community: string) => `The team of ${community} has muted you. You can still read.`,
  mutedBodyWhy: (community: string, strikes: number | null, reason: string) =>
    `The team of ${community} has muted you${strikes ? ` after ${strikes === 1 ? '1 warning' : `${strikes} warnings`}` : ''}: ${reason}`,
  readRules: 'Read the rules',
  askReview: 'Ask for a review',
  paidTitle: 'For members with a plan',
  paidBody: (name: string) => `${name} takes messages from paying members only.`,
  whatGives: 'What a plan gives',
  seePlans: 'See plans',
  groupsTitle: 'Join a group first',
  openGroups: 'Open groups',
  offTitle: (name: string) => `${name} isn’t taking messages`,
  offBody: 'You can still ask in the groups, or book a call. About an order or money, write under Me › Help.',
  bookCall: 'Book a call',
  usedTitle: 'No free messages left today',
  usedBody: (name: string, count: number, reset: string, priorityOn: boolean, hours: number) =>
    [
      `${name} takes ${count === 1 ? '1 free message' : `${count} free messages`} a day.`,
      reset && `You can write again 24 hours after your first one, at ${reset}.`,
      priorityOn && `A priority message is answered within ${hours} h, or your credits come back.`,
    ]
      .filter(Boolean)
      .join(' '),
  waitTomorrow: 'I’ll wait',
  sendPriority: (cost: number) => (cost === 1 ? 'Ask for 1 credit' : `Ask for ${cost} credits`),
  refundedAuto: 'Refunded',
  refundedLine: (hours: number, credits: number) => `· no answer in ${hours} h · +${credits}`,
  refunded: 'Credits given back',
  repliedAt: (time: string) => `· answered ${time}`,
  replyByWas: (time: string, isToday: boolean) => `· was due ${isToday ? 'today, ' : 'at '}${time}`,
  lapsedLead: 'Time ran out',
  lapsedBack: (credits: number, first: string) =>
    `· ${credits === 1 ? '1 credit' : `${credits} credits`} back to ${first}`,
  lapsedNote: (first: string, credits: number, hours: number) =>
    `${first} had no answer within ${hours} h. You can still reply, without the ${credits === 1 ? 'credit' : `${credits} credits`}.`,
  waiting: 'Waiting',
  repliesBy: (first: string, time: string, day: string | null) =>
    `· ${first} replies by ${day ? `${day}, ` : ''}${time}`,
  replyDays: {
    tomorrow: 'tomorrow',
    weekdays: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
    months: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
  },
};
