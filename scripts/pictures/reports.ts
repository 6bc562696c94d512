/*
 * Pictures consultations, written reports and the questions that go with them in one community, as
 * a member or as its creator. The entries are routes without clicks, so what a page shows depends
 * on the path and the ids in its query.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;
/**
 * Puts the community in front, so the route must start with a slash: member('/consult/reports')
 * opens that page below riverside.
 */
const member = (route: string) => ({ route: `${riverside}${route}`, as: 'member' }) as const;
const creator = (route: string) => ({ route: `${riverside}${route}`, as: 'creator' }) as const;

/**
 * Two kinds of id look alike: 'report riverside race-plan' is the type of report, and the same
 * words with a person's name added are the report of that person.
 */
export const pictures: Pictures = {
  'reports to order': member('/consult/reports'),
  'reports for the team': creator('/consult/reports'),
  'reports, a new one': creator('/consult/report-type'),
  'reports, one changed': creator(`/consult/report-type?typeId=${demoId('report riverside race-plan')}`),
  'reports answered in writing': creator('/expert-qa/answer'),
  'reports, one to write': creator(`/consult/reports/${demoId('report riverside race-plan neha')}`),
  'reports, mine': member(`/consult/reports/${demoId('report riverside race-plan arjun')}`),
  'reports, one to order': member(`/consult/start?reportTypeId=${demoId('report riverside race-plan')}`),
  'consult rates': creator('/consult/rates'),
  'consult setup': creator('/consult/setup'),
  'consult history': creator('/consult/history'),
  'consult ratings': creator('/consult/ratings'),
  'questions of a community': creator('/intake'),
  'questions answered': creator(`/intake/answers?formId=${demoId('form report riverside race-plan')}`),
  'questions being made': creator(`/intake/builder`),
};
