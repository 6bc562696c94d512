import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const tests = `/community/${demoId('community chalk')}/tests`;
const one = (key: string) => `${tests}/${demoId(`test chalk ${key}`)}`;
const member = (route: string) => ({ route, as: 'member' }) as const;

export const pictures: Pictures = {
  'tests of a community': member(tests),
  'test to take': member(one('circles')),
  'test being taken': member(`${one('circles')}/take`),
  'test, its ranks': member(`${one('circles')}/ranks`),
  'test, its samples': member(`${one('circles')}/samples`),
};
