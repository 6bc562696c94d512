/*
 * Pictures tests from both sides: a member takes them and sees results, a creator writes and
 * manages them. Routes grow from `tests` through `one`, and queries switch a page to its
 * solutions, to practice or to another kind.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const tests = `/community/${demoId('community chalk')}/tests`;
/**
 * `one('speed')` asks for the id of 'test chalk speed', and callers add `/take`, `/ranks` or
 * `/manage` behind it.
 */
const one = (key: string) => `${tests}/${demoId(`test chalk ${key}`)}`;
const result = `${tests}/result/${demoId('attempt fractions arjun')}`;
const member = (route: string) => ({ route, as: 'member' }) as const;
const creator = (route: string) => ({ route, as: 'creator' }) as const;

export const pictures: Pictures = {
  'tests of a community': member(tests),
  'test to take': member(one('speed')),
  'test being taken': member(`${one('speed')}/take`),
  'test, its ranks': member(`${one('fractions')}/ranks`),
  'test, its samples': member(`${one('speed')}/samples`),
  'test that I took': member(one('fractions')),
  'test result': member(result),
  'test result, the answers': member(`${result}?view=solutions`),
  'test to practise': member(`${one('fractions')}/take?practice=1`),
  'test practised, with its answer': {
    ...member(`${one('fractions')}/take?practice=1&whole=1&reveal=1`),
    // Chooses the first option of the question, right or wrong, because this entry shows what
    // follows an answer.
    act: (page) => page.getByRole('radio').first().click(),
  },
  'test series': member(`${tests}/series/${demoId('market product chalk bank-mocks')}`),
  'tests for the team': creator(tests),
  'test, a new one': creator(`${tests}/new`),
  'test, a daily quiz': creator(`${tests}/new?kind=daily_quiz`),
  'test for its team': creator(`${one('speed')}/manage`),
  'test, writing questions': creator(`${one('circles')}/questions`),
  'test series for its team': creator(`${tests}/series/${demoId('market product chalk bank-mocks')}`),
  'test series, a new one': creator(`${tests}/series/new`),
};
