/*
 * Lists the creator's content protection and social posting screens in one community. `page` fills
 * in the shared route and the creator account, which the last entry replaces to show the same
 * screen to a manager.
 */
import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

const page = (path: string, as: Picture['as'] = 'creator'): Picture => ({
  route: `/community/${demoId('community riverside')}/growth/${path}`,
  as,
});

export const pictures: Pictures = {
  'social, content protection': page('protection'),
  'social, accounts and rules': page('social'),
  'social, the queue': page('social/queue'),
  'social, a new rule': page('social/rule'),
  'social, a rule changes': page(`social/rule?ruleId=${demoId('social rule riverside goes out')}`),
  'social, as the team sees it': page('social', 'manager'),
};
