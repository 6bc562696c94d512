/*
 * Checks three pure helpers with tables of cases: the icon chosen for a link, the handle sent
 * along with a report, and the text shown before leaving a community. Nothing is rendered.
 */
import { communityReport } from '@/features/moderation/communityReport';
import { communityAbout } from '@/strings/en/communityAbout';

import { leavingMeans } from './leavingMeans';
import { linkIcon } from './LinkTile';

// The expected icons stand in the order plain, then normal.
test.each([
  [{ url: 'https://youtu.be/x' }, 'video', 'video'],
  [{ kind: 'instagram', url: 'https://youtube.com/x' }, 'video', 'camera'],
  [{ label: 'Instagram', url: 'https://example.com' }, 'globe', 'camera'],
  [{ url: 'https://example.com' }, 'link', 'link'],
])('the icons of %j', (link, plain, normal) =>
  expect([linkIcon(link, true), linkIcon(link, false)]).toEqual([plain, normal]),
);

// Spaces and the leading @ are dropped. A handle of spaces alone counts as none, and a spam report
// never carries one.
test.each([
  ['impersonation', ' @meera ', 'meera'],
  ['impersonation', '  ', undefined],
  ['spam', '@meera', undefined],
])('a report of %s with "%s" typed', (category, typed, handle) =>
  expect(communityReport('c', category, typed).realCreatorHandle).toBe(handle),
);

const { leave } = communityAbout;

// Plans not yet read count as a possible plan, so the sentence about plans is said.
test.each([
  ['without a plan here', [{ communityId: 'other' }], false],
  ['with a plan', [{ communityId: 'c' }], true],
  ['before the plans are read', undefined, true],
])('who leaves a community %s', (_, plans, said) => {
  const means = leavingMeans(leave, { id: 'c', role: 'member' }, plans);
  expect(means.includes(leave.plans)).toBe(said);
});
