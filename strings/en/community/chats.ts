import { grouped } from '../../grouped';
import { per } from './per';

export const chats = {
  title: 'Chats',
  members: (count: number) => (count === 1 ? '1 member' : `${grouped(count)} members`),
  toJoin: 'Groups to join',
  join: 'Join',
  ask: 'Ask to join',
  view: 'View',
  asked: 'Requested',
  waiting: 'Waiting for a yes',
  byInvite: 'By invitation',
  withPlan: 'Comes with a plan',
  byRequest: 'Private group',
  requestSent: 'Request sent',
  requestSentLine: 'The group opens here once you are let in.',
  noneTitle: 'No groups yet',
  noneBodyStaff: 'Groups are where your members talk. They will show here.',
  per,
};
