/*
 * Fixes the answers of the path tables by example: who may open a page, which menu row it marks
 * and which area it belongs to. The cases sit close to the borders between patterns, where a
 * reordered row or a missing slash changes the result. Access is checked twice, first as a plain
 * split between team and everybody, then with the rights of particular people.
 */
import type { StaffPermission } from '@/contract/staff';

import { isTeamPage, railPlaceOf } from '../frame/pathPlaces';
import { isStaffOnlyRoute } from './isStaffOnlyRoute';
import { isMenuRoot, isMeRowFrom } from '../gallery/pieces/paths/rowPaths';
import { isMeRoot, isMeRow } from './mePaths';
import { mayOpen } from './mayOpen';
import { standsBesideTools } from '../tools/toolSectionAtPath';
import { menuKey } from './menuKey';

/**
 * "/members-list" is here because prefixes match letter by letter. "/growth/photos/x" misses the
 * exact open row for "/growth/photos" and falls through to the wide "/growth/" row.
 */
const team = `/community/c1/members/42 /members /members-list /growth/giveaways /growth/giveaways/new
  /growth/giveaways/g1/edit /growth/photos/x /growth/my-page /intake /intake/abc /submissions /submissions/
  /tests/new /tests/t1/questions /automations/alerts /courses/c1/lesson/l1 /work/w1/ship /community/c1/groups/new`;
/**
 * Near misses of the list above: "/courses/c1/lessons/l1" does not fit "/courses/[x]/lesson/", and
 * "/intakes" fits neither "/intake" exactly nor "/intake/" as a beginning. "/intake/answer" is
 * open only because its row comes earlier.
 */
const everybody = `/community/c1 /community /growth/giveaways/g1 /growth/photos /growth/compose/photo
  /intake/answer /intakes /submissions/s1 /tests/t1 /tests/t1/take /automations /courses/c1/lessons/l1
  /community/c1/groups/g1`;

test.each([
  [team, true],
  [everybody, false],
])('what only the team opens', (paths, expected) => {
  // The path is compared along with the answer, so that a failure names it.
  for (const path of paths.split(/\s+/)) expect([path, isStaffOnlyRoute(path)]).toEqual([path, expected]);
});

/**
 * `as const` keeps the role a literal, as the type of `mayOpen` asks.
 */
const moderator = (staffPermissions: StaffPermission[], staffGroupIds: string[] = []) =>
  ({ role: 'moderator', staffPermissions, staffGroupIds }) as const;

// Each row holds a name, the person, the pages that open and those that stay shut. "/groups/g2"
// opens even to the moderator of g1, as no row asks a right for it. The seller gets
// "/market/manage" through `orders.manage`, but "/market/manage/new-product" falls to the next
// row, which asks for `products.manage`.
test.each<[string, Parameters<typeof mayOpen>[0], string, string]>([
  [
    'a moderator with the usual rights',
    moderator(['moderation.review', 'members.manage']),
    '/members /join-requests /moderation-queue /today /events/manage /events/manage/e1/scan /share',
    '/team /earnings /settings /groups/new /market/manage /alerts/new /growth/summary /events/manage/e1/money',
  ],
  [
    'a moderator of one group',
    moderator(['moderation.review', 'members.manage'], ['g1']),
    '/groups/g1/moderation /groups/g1/members /groups/g1/settings /groups/g2',
    '/groups/g2/moderation /groups/g2/members /groups/g2/settings',
  ],
  [
    'a content manager',
    moderator(['posts.manage', 'courses.manage']),
    '/alerts/new /growth/giveaways/new /growth/social /courses/new /courses/c1/edit /batches/new /growth/challenges',
    '/growth/challenges/new /growth/challenges/x1/edit /tournaments/new /growth/covers /orders /consult/setup',
  ],
  [
    'a seller of the team sees orders without the products',
    moderator(['orders.manage']),
    '/market/manage /market/manage/orders/o1 /support /work/inbox /work/w1/deliver /market',
    '/market/manage/new-product /events/manage/new /market/prompts/p1 /members',
  ],
  [
    'a member',
    { role: 'member', staffPermissions: [] },
    '/growth/photos /growth/giveaways/x1 /growth/challenges/x1 /intake/answer /batches /made-to-order /groups/g1',
    '/intake /courses/manage /tests/new /new-post /share /groups/g1/settings /reels/post',
  ],
])('%s opens what the platform lets them do', (_, mine, opens, closed) => {
  // The community has to be put in front: a page outside one opens to everybody, and the closed
  // lists would fail. These lists are split at single spaces, so each must stay on one line.
  for (const [paths, answer] of [[opens, true] as const, [closed, false] as const])
    for (const path of paths.split(' '))
      expect([path, mayOpen(mine, `/community/c1${path}`)]).toEqual([path, answer]);
});

// "/events" has no staff row, since the rows begin at "events/manage". "/growth/links/x" finds
// none because its row is exact.
test.each([
  ['/community/c1/events/manage/bookings/b1', true, 'bookings'],
  ['/community/c1/events/manage', true, 'events'],
  ['/events', true, undefined],
  ['/alerts/new', true, 'alert-posts'],
  ['/automations/alerts', true, 'alerts'],
  ['/growth/links', false, 'link-page'],
  ['/growth/links/x', false, undefined],
  ['/invoices', false, undefined],
  ['/invoices/i1', false, 'purchases'],
])('%s for staff (%p) is the row %p', (path, staff, key) => expect(menuKey(path, staff)).toBe(key));

test.each([
  ['market/manage/orders', 'beside the tools'],
  ['work/inbox', 'beside the tools'],
  ['work/w1/quote', 'beside the tools'],
  ['events/manage/e1', 'of the team'],
  ['inbox/t1', 'of members'],
  ['market/orders/o1', 'of members'],
  ['work/new', 'of members'],
])('%s in a wide window is a page %s', (page, kind) => {
  // `standsBesideTools` is asked first, so a page that both checks accept counts as beside the
  // tools.
  const path = `/community/c1/${page}`;
  const found = standsBesideTools(path)
    ? 'beside the tools'
    : isTeamPage(path)
      ? 'of the team'
      : 'of members';
  expect(found).toBe(kind);
});

test('pages of the account', () => {
  // The same invoice belongs to "me" without an earlier place, and to "studio" when the person was
  // there last.
  expect([null, 'studio'].map((last) => railPlaceOf('/invoices/i1', last))).toEqual(['me', 'studio']);
  // "/purchases/1" is no first level, as that list is exact, but it lies in the area of a row,
  // which matches by prefix.
  expect([isMeRoot('/growth/my-page'), isMeRoot('/purchases/1'), isMeRow('/purchases/1')]).toEqual([
    true,
    false,
    true,
  ]);
  // The second argument decides here: one page is a row of the account from "me" and not from
  // "studio".
  expect([isMeRowFrom('/growth/share-card', 'me'), isMeRowFrom('/growth/share-card', 'studio')]).toEqual([
    true,
    false,
  ]);
  // Only the bare "/orders" is a root; an order below it and a tool inside a community are not.
  expect(
    ['/orders', '/orders/123', '/community/0b6b7c1e-1111-4222-8333-944445555666/earnings'].map(isMenuRoot),
  ).toEqual([true, false, false]);
});
