import { grouped } from '../../grouped';

export const subscriber = {
  failingMeans: (days: number | null) =>
    days === null
      ? 'means their last renewal payment did not go through.'
      : `means their last renewal payment was declined. They keep access for ${days === 1 ? '1 more day' : `${days} more days`}, then move to free.`,
};

export const memberPhotos = {
  purpose: (community: string | null | undefined) =>
    `Photos members sent in${community ? ` to ${community}` : ''}. You approve each one first.`,
};

export const reelIdeas = {
  tryWhy: (count: number | null | undefined) => {
    const reach = 'A reel also reaches people who have not joined yet.';
    return count ? `Asked ${count === 1 ? 'once' : `${count} times`} this week. ${reach}` : reach;
  },
};
import { intakeTool } from './intakeTool';

export const intake = {
  ...intakeTool,
  removeBody: (answers: number) => {
    const next = 'New bookings won’t ask this.';
    return answers
      ? `${next} ${answers === 1 ? 'The 1 answer you have stays.' : `The ${answers} answers you have stay.`}`
      : next;
  },
};

export const groupPick = {
  pickMeta: (
    type: string,
    price: string | null | undefined,
    members: number,
    posters: string | null | undefined,
  ) => {
    const count = grouped(members);
    if (type === 'premium' && price) return `Paid · ${price}/month · ${count}`;
    if (type === 'broadcast') return posters ? `Channel · only ${posters} can post` : `Channel · ${count}`;
    return `${type === 'private' ? 'Ask to join' : 'Everyone chats'} · ${count}`;
  },
};
