import { grouped } from '../../grouped';
import { restB } from './restB';

export const give = {
  kicker: 'Giveaway',
  sponsored: 'Sponsored',
  winners: (count: number) => (count === 1 ? '1 winner' : `${count} winners`),
  left: (days: number, hours: number, minutes: number) => {
    if (days) return days === 1 ? '1 day left' : `${days} days left`;
    if (hours) return `${hours} h ${minutes} min left`;
    return minutes ? `${minutes} min left` : 'Last minute';
  },
  ends: (when: string) => `Ends ${when}`,
  awaitsDraw: 'Winners will be drawn soon',
  cancelled: 'Called off',
  ways: {
    join: 'Be in this group',
    share: 'Share it',
    referral: 'Bring a friend',
    answer: 'Answer the question',
  },
  entered: (count: number) => (count ? `${grouped(count)} entered` : 'Be the first to enter'),
  enter: 'Enter',
  answer: 'Answer to enter',
  shareForMore: 'Share for another entry',
  view: 'See the giveaway',
  youHave: (count: number) => `You have ${restB.entries(count)}`,
  enteredToast: (count: number) => `You’re in with ${restB.entries(count)}`,
  invite: 'Invite friends',
  drawn: 'Drawn',
  winner: 'Winner',
  howDrawn: 'Drawn at random by the app. Every entry had the same chance.',
  resultMeta: (title: string, entrants: number) => `${title} · ${grouped(entrants)} entered`,
};
