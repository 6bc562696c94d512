/*
 * Names two pictures: a gallery section for a member and a community's exam goal page for a
 * creator.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

export const pictures: Pictures = {
  'own cards of the niches': { route: '/gallery?section=TodayCards', as: 'member' },
  'exam goal': { route: `/community/${demoId('community chalk')}/exam-goal`, as: 'creator' },
};
