/*
 * Checks the rules that turn raw actions into chips, sentences, days and spreadsheet cells. The
 * cases call the pure functions directly with rows made by one helper, so no page or request is
 * involved.
 */
import type { AuditRow } from '@/contract/audit';
import { NOTED } from '@/service/communities/audited';
import { audit as words } from '@/strings/en/growth/audit';

import { AUDIT_CHIPS, auditActionText, auditDays, auditKind } from './auditRules';
import { auditCsv } from './exportAuditCsv';

/**
 * A whole row, of which a test names just the fields it is about. `more` is spread last and so
 * wins.
 */
const row = (more: Partial<AuditRow>): AuditRow => ({
  id: 'a',
  createdAt: '2026-12-24T09:00:00Z',
  actorName: 'Meera',
  actorKind: 'creator',
  action: 'order.refunded',
  targetKind: null,
  targetId: null,
  subject: null,
  reason: null,
  metadata: {},
  ...more,
});

// An action may stand under several chips: `group` puts the first case under posts and
// `join_request` puts it under members. "posts.deleted" has no listed word as a whole part, which
// leaves only 'all'.
test.each([
  ['group.join_request.approved', ['all', 'members', 'posts']],
  ['member_note.created', ['all', 'members']],
  ['posts.deleted', ['all']],
  ['zelmora.co_admin.added', ['all', 'team']],
])('%s is found under %j', (action, chips) =>
  expect(AUDIT_CHIPS.filter((chip) => auditKind(action, chip))).toEqual(chips),
);

// "hold" has no verb, so that action is spelled out with its prefix. "toString" would be found on
// any object's prototype, and shows that only own keys count.
test.each([
  ['order.refunded', 'refunded an order'],
  ['zelmora.coupon_code.created', 'made a coupon code'],
  ['created', 'made a record'],
  ['zelmora.payout.hold', 'zelmora payout hold'],
  ['a.toString', 'a toString'],
])('%s reads "%s"', (action, text) => expect(auditActionText(action, words)).toBe(text));

// Comparing with an empty list makes a failure name the actions that lack words.
test('each write of the team that is noted has its words', () => {
  const noted = Object.values(NOTED).map(([action]) => action);
  expect(noted.filter((action) => !Object.hasOwn(words.actions, action))).toEqual([]);
});

// The first two rows lie on either side of midnight at +05:30, so the expected keys hold when
// local time has that offset.
test('rows stand under the days of the phone’s calendar', () => {
  const now = Date.parse('2026-12-17T00:30:00+05:30');
  const at = (createdAt: string) => row({ createdAt });
  const days = auditDays(
    [at('2026-12-17T00:10:00+05:30'), at('2026-12-16T23:59:00+05:30'), at('2026-12-15T12:00:00+05:30')],
    now,
  );
  expect(days.map(({ key }) => key)).toEqual(['today', 'yesterday', 'Tue Dec 15 2026']);
});

// Both the name and the subject begin with a sign that starts a formula, so each gets an
// apostrophe. The inner quotes are doubled.
test('a name runs in no spreadsheet', () =>
  expect(auditCsv([row({ subject: '=HYPERLINK("x")', reason: 'Late' })], () => '+Meera').split('\n')).toEqual(
    [
      'when,who,role,action,target,details',
      `"2026-12-24T09:00:00Z","'+Meera","creator","order.refunded","","'=HYPERLINK(""x"") · Late"`,
    ],
  ));
