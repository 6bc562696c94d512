import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const at = (path: string) =>
  ({ route: `/community/${demoId('community riverside')}${path}`, as: 'creator' }) as const;
const request = (key: string, page = '') => at(`/work/${demoId(`work request riverside ${key}`)}${page}`);

export const pictures: Pictures = {
  'made by me, inbox': at('/work'),
  'made by me, new': request('neha'),
  'made by me, quoted': request('arjun quoted'),
  'made by me, changes': request('shabnam changes_requested'),
  'made by me, paid': request('dev paid'),
  'made by me, rest': request('ananya proof_sent'),
  'made by me, problem': request('imran disputed'),
  'made by me, shipped': request('harpreet delivered'),
  'made by me, rated': request('shabnam accepted'),
  'made by me, unpaid': request('lakshmi accepted'),
  'made by me, price': request('neha', '/quote'),
  'made by me, deliver': request('rohit in_progress', '/deliver'),
  'made by me, settings': at('/work/settings'),
  'made by me, money': at('/commissions'),
};
