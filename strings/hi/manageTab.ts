import type { manageTab as en } from '../en/manageTab';
import { createSheet } from './manageTab/createSheet';
import type { HindiOf } from '../HindiOf';

export const manageTab: HindiOf<typeof en> = {
  title: 'मैनेज',
  allTools: 'सभी टूल',
  createSheet,
  held: { member: { pill: 'जाँच चल रही है' } },
  post: { locale: 'hi-IN' },
};
