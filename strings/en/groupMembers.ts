import { grouped } from '../grouped';

export const groupMembers = {
  title: 'Members',
  purpose: (count: number) =>
    `${count === 1 ? '1 person is' : `${grouped(count)} people are`} in this group.`,
  via: {
    link: 'By link',
    approval: 'Let in',
    invite: 'Invited',
    payment: 'Paid',
    synced: 'From your website',
  },
  joined: (date: string) => `Joined ${date}`,
  owner: 'Creator',
  admin: 'Admin',
  remove: 'Remove from group',
  removeTitle: (name: string) => `Remove ${name}?`,
  removeBody: (group: string) =>
    `They leave ${group} and stay in the community. They can come back after 7 days.`,
  removeFromClassBody: () => 'They leave the chat. Their place in the class stays, with its fees.',
  removePaidBody: (group: string) =>
    `They leave ${group} now and their plan stops renewing. What they already paid is not refunded. While it lasts, they can come back after 7 days.`,
  removeWithPlanBody: (group: string) =>
    `They leave ${group}. The plan that brought them here goes on, and they can come back after 7 days.`,
  removed: (name: string) => `${name} was removed`,
  none: 'Nobody here yet',
  noneBody: 'People who join this group show here.',
};
