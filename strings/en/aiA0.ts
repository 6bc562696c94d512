import { resetDay } from '../resetDay';
import { shareTextNL } from './shareTextNL';

const back = (resetsAt: string) => {
  const day = resetDay(resetsAt, shareTextNL.months);
  return day ? `They come back on ${day}.` : 'They come back next month.';
};

export const aiA0 = {
  states: {
    pausedDrafts: 'AI is taking a break. You can still write replies yourself.',
    failedTitle: 'AI couldn’t write this',
    failedBody: 'Nothing was sent. Try again, or use a reply you saved.',
    tryAgain: 'Try again',
    savedReplies: 'Saved replies',
    seeUsage: 'See usage',
    limitTitle: (used: number, allowance: number) => `${used} of ${allowance} AI credits used`,
    limitBody: back,
    limitShort: (resetsAt: string) => `This month’s AI credits are used up. ${back(resetsAt)}`,
    proTitle: 'Replies, half written',
    proTag: 'Pro',
    proSub: (price: string) => `${price} a month`,
    proOf: (creator: string) => `It comes with the Pro plan of ${creator}. Only they can get it.`,
    proVoice: 'Sounds like you',
    proVoiceMeta: 'AI learns from how you answer',
    proMany: 'Many chats at once',
    proManyMeta: 'Check a draft, then send',
    proAuto: 'Simple questions answered',
    proAutoMeta: 'Price, access and refunds, in your words',
    proFee: 'Lower fees',
    proFeeMeta: 'You keep more of every sale',
    seePro: 'See Pro',
    notNow: 'Not now',
    queueProTitle: 'Replies written for you',
    queueProBody: 'With Pro, AI drafts an answer for every chat. You check it and send.',
    queueProCta: (price: string) => `Get Pro · ${price} a month`,
    clipsLimitTitle: (allowance: number) => `All ${allowance} AI credits are used`,
    clipsLimitBody: (resetsAt: string) => `${back(resetsAt)} Your videos are safe.`,
    clipsUsed: 'AI credits',
    clipsResets: back,
  },
  reads: {
    title: 'What AI reads',
    sub: 'Only what each job needs.',
    drafts: 'Reply drafts',
    draftsMeta: 'The chat and your last replies',
    summary: 'Weekly summary',
    summaryMeta: 'Posts and comments of the week',
    check: 'Safety check',
    checkMeta: 'New posts, before others see them',
    clips: 'Clips',
    clipsMeta: 'The video you pick',
    privacy: 'Phone numbers and payments never go to AI.',
    gotIt: 'Got it',
  },
  help: {
    thisMonth: 'This month',
    usedOf: (used: number, allowance: number) => `${used} of ${allowance}`,
  },
};
