import { isStaffOnlyRoute } from './isStaffOnlyRoute';
import { isMenuRoot, isMeRoot, isMeRow, isMeRowFrom } from './mePaths';
import { menuKey } from './menuKey';

const team = `/community/c1/members/42 /members /members-list /growth/giveaways /growth/giveaways/new
  /growth/giveaways/g1/edit /growth/photos/x /growth/my-page /intake /intake/abc /submissions /submissions/
  /tests/new /tests/t1/questions /automations/alerts /courses/c1/lesson/l1 /work/w1/ship /community/c1/groups/new`;
const everybody = `/community/c1 /community /growth/giveaways/g1 /growth/photos /growth/compose/photo
  /intake/answer /intakes /submissions/s1 /tests/t1 /tests/t1/take /automations /courses/c1/lessons/l1
  /community/c1/groups/g1`;

test.each([
  [team, true],
  [everybody, false],
])('what only the team opens', (paths, expected) => {
  for (const path of paths.split(/\s+/)) expect([path, isStaffOnlyRoute(path)]).toEqual([path, expected]);
});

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

test('pages of the account', () => {
  expect([isMeRoot('/growth/my-page'), isMeRoot('/purchases/1'), isMeRow('/purchases/1')]).toEqual([
    true,
    false,
    true,
  ]);
  expect([isMeRowFrom('/growth/share-card', 'me'), isMeRowFrom('/growth/share-card', 'studio')]).toEqual([
    true,
    false,
  ]);
  expect(
    ['/orders', '/orders/123', '/community/0b6b7c1e-1111-4222-8333-944445555666/earnings'].map(isMenuRoot),
  ).toEqual([true, false, false]);
});
