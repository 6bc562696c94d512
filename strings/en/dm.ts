import { direct } from './feed/writing';
import { autoAnswer } from './aiReply/autoAnswer';
import { askDraft } from './market/askDraft';

export const dm = {
  ...direct,
  ...autoAnswer,
  title: 'Message',
  priority: (credits: number) => (credits === 1 ? 'Priority · 1 credit' : `Priority · ${credits} credits`),
  paying: 'Paying…',
  paidNotConfirmed:
    'Your bank hasn’t confirmed the payment, so your message is not sent. If you paid, wait a little and press again: credits that have come are used first.',
  sending: 'Sending…',
  typing: 'typing…',
  write: (first: string) => `Write to ${first}`,
  ask: (first: string) => `Your question for ${first}`,
  freeLeft: (count: number) => (count === 1 ? '1 free message left' : `${count} free messages left`),
  balance: (credits: number) => (credits === 1 ? 'You have 1 credit' : `You have ${credits} credits`),
  promise: (hours: number) => `An answer within ${hours} h, or your credits come back.`,
  freeWithout: (left: number | null) => {
    if (left === null) return 'Without priority it is free.';
    return `Without priority it is free: ${left === 1 ? '1 message' : `${left} messages`} left`;
  },
  topics: (topics: string) => `Ask about: ${topics}`,
  onlyPriority: (first: string) => `${first} takes only priority messages.`,
  aboutPurchase: 'Trouble with a purchase?',
  emptyTitle: (first: string) => `Say hello to ${first}`,
  emptyBody: 'Only the creator and their team can read this chat.',
  autoReply: 'Automatic reply',
  copied: 'Copied',
  notCopied: 'Couldn’t copy',
  openCommunity: 'Open the community',
  block: 'Block this chat',
  blockAsk: (name: string) => `Block ${name}?`,
  blockBody:
    'Neither of you can write here until you unblock. If they did something wrong, tell zelmora under Me › Help.',
  blockYes: 'Block',
  topUpTitle: 'Add credits to ask',
  topUpSub: (cost: number, credits: number) => `It costs ${cost} credits. You have ${credits}.`,
  packFree: (free: number) => `${free} more for free`,
  pack: (credits: number) => `${credits} credits`,
  payAndSend: (price: string) => `Pay ${price} and send`,
  sendQuestion: 'Send the question',
  nextTitle: 'What happens next',
  nextSend: (cost: number) => (cost === 1 ? 'You send it for 1 credit' : `You send it for ${cost} credits`),
  nextSendMeta: (first: string) => `It goes to the top of ${first}’s inbox`,
  nextReply: (first: string) => `${first} answers`,
  nextReplyMeta: (hours: number) => (hours === 1 ? 'Within 1 hour' : `Within ${hours} hours`),
  nextLate: 'No answer in time?',
  nextLateMeta: 'Your credits come back by themselves',
  askDraft,
};
