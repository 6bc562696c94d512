import { dmState } from './dmState';

export const dm = {
  state: dmState,
  paidQuestion: 'Paid question',
  earnBy: (when: string) => `By ${when}`,
  refundShort: 'Refund',
  ifMissed: (name: string, credits: number) =>
    `Answer in time to earn it. If not, ${name} gets ${credits === 1 ? 'the credit' : `the ${credits} credits`} back.`,
  deleteTitle: 'Delete this message?',
  deleteEveryone: 'Delete for everyone',
  deleteEveryoneMeta: 'Nobody will see it any more',
  keepIt: 'Keep it',
};
