import { communityReport } from '@/features/moderation/communityReport';
import { communityAbout } from '@/strings/en/communityAbout';

import { leavingMeans } from './leavingMeans';
import { linkIcon } from './LinkTile';

test.each([
  [{ url: 'https://youtu.be/x' }, 'video', 'video'],
  [{ kind: 'instagram', url: 'https://youtube.com/x' }, 'video', 'camera'],
  [{ label: 'Instagram', url: 'https://example.com' }, 'globe', 'camera'],
  [{ url: 'https://example.com' }, 'link', 'link'],
])('the icons of %j', (link, plain, normal) =>
  expect([linkIcon(link, true), linkIcon(link, false)]).toEqual([plain, normal]),
);

test.each([
  ['impersonation', ' @meera ', 'meera'],
  ['impersonation', '  ', undefined],
  ['spam', '@meera', undefined],
])('a report of %s with "%s" typed', (category, typed, handle) =>
  expect(communityReport('c', category, typed).realCreatorHandle).toBe(handle),
);

const { leave } = communityAbout;
const here = { communityId: 'c' };

test.each([
  ['without a plan here', [{ communityId: 'other' }], []],
  ['with a plan', [here], [leave.plans]],
  ['with one from Google Play', [{ ...here, route: 'store' }], [leave.storePlan]],
  ['before the plans are read', undefined, [leave.plans, leave.storePlan]],
])('who leaves a community %s', (_, plans, said) => {
  const means = leavingMeans(leave, { id: 'c', role: 'member' }, plans);
  expect([leave.plans, leave.storePlan].filter((line) => means.includes(line))).toEqual(said);
});
