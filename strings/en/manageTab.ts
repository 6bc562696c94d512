import { createSheet } from './manageTab/createSheet';

export const manageTab = {
  title: 'Manage',
  allTools: 'All tools',
  createSheet,
  held: { member: { pill: 'Being checked' } },
  post: { locale: 'en-IN' },
};
