import { createSheet } from './manageTab/createSheet';

export const manageTab = {
  title: 'Manage',
  allTools: 'All tools',
  createSheet,
};
