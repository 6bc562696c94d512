/*
 * Tests the pure helpers behind the team pages: group form values and payloads, moderation rules,
 * the reasons for held posts, short names, and which groups come with the community link. One demo
 * world is built once and shared by the whole file, so a test that needs other group data works on
 * copies. The form tests run a group through `valuesOf`, lay changes over it, and compare what
 * `payloadOf` or `changesOf` would send.
 */
import type { ModerationRule } from '@/contract/moderation';
import { enterOpenGroups } from '@/service/groups/joinRequests';
import { groupView } from '@/service/groups/groups';
import { demoWorld } from '@/service/world/demoWorld';
import { modq } from '@/strings/en/modq';

import { comesWithCommunity } from './members/useGroupInvite';
import { namesOf, whyHeld } from './moderation/heldWords';
import { rulesOnTopOf, withHold, withPhrase, withRules } from '@/features/moderation/rules/ruleSet';
import {
  changesOf,
  type GroupValues,
  offersOf,
  payloadOf,
  typedOver,
  valuesOf,
  withPayload,
} from './settings/groupValues';

const world = demoWorld(() => undefined);
const community = world.communities[0]!;
/**
 * Views the first group of the type as the first person of the world sees it. The type has to
 * exist in the first community, because the `!` does no check at run time.
 */
const groupOf = (type: string) =>
  groupView(
    world,
    community,
    community.groups.find((each) => each.type === type)!,
    world.people[0]!,
  );

/**
 * Plays the form from start to end: the group's values, the change typed over them, then the
 * payload. With no change it gives what an untouched form would send.
 */
function sent(type: string, change: Partial<GroupValues> = {}) {
  const group = groupOf(type);
  return payloadOf({ ...valuesOf(group), ...change }, offersOf(group, 'fitness'), group.type);
}

// Typed text against sent values. The last day ends at 23:59:59 in UTC+5:30, hence 18:29:59Z. A
// count of '0' and an emptied date both become null, a blank place becomes null, the question is
// trimmed, and the perks lose their dash and their empty line.
test.each<[string, Partial<GroupValues>, object]>([
  ['public', { endsOn: '2025-03-31' }, { endsAt: '2025-03-31T18:29:59.000Z' }],
  ['public', { endsOn: '', autoPinReactions: '0' }, { endsAt: null, settings: { autoPinReactions: null } }],
  [
    'public',
    { autoPinReactions: '1', kidsGroup: true },
    { settings: { autoPinReactions: 1, kidsGroup: true } },
  ],
  ['private', { place: ' ', joinQuestion: ' Why? ' }, { joinQuestion: 'Why?', settings: { place: null } }],
  ['premium', { perks: '- Plans\n\nCalls' }, { settings: { inside: ['Plans', 'Calls'] } }],
])('the form of a %s group with %j', (type, change, payload) =>
  expect(sent(type, change)).toMatchObject(payload),
);

test.each([
  [
    'public',
    ['joinQuestion', 'settings.applyBy', 'settings.inside', 'settings.kidsGroup', 'access.liveAdvice'],
  ],
  ['premium', ['type', 'joinMode']],
])('the form of a %s group does not send %j', (type, fields) => {
  // `toHaveProperty` reads a dotted string as a path, so 'settings.applyBy' looks inside
  // `settings`.
  for (const field of fields) expect(sent(type)).not.toHaveProperty(field);
});

// Each row gives the saved values, the touched fields and whether the group is then listed on the
// profile. An explicit `listedOnProfile` in the touched fields wins over what the new `joinMode`
// implies, as the second row shows.
test.each<[string, Partial<GroupValues>, Partial<GroupValues>, boolean]>([
  ['closed to all but whom one invites', { joinMode: 'open' }, { joinMode: 'invite' }, false],
  [
    'that is closed, and shown all the same',
    { joinMode: 'open' },
    { joinMode: 'invite', listedOnProfile: true },
    true,
  ],
  [
    'that people can ask for again',
    { joinMode: 'invite', listedOnProfile: false },
    { joinMode: 'approval' },
    true,
  ],
  // On the profile, everybody could join it.
  ['that now has a link', { joinMode: 'invite', listedOnProfile: false }, { joinMode: 'link' }, false],
  // Whoever tries the choices, and comes back to the first one, has changed nothing.
  ['hidden as before', { joinMode: 'link', listedOnProfile: false }, { joinMode: 'link' }, false],
  ['by invitation, shown as before', { joinMode: 'invite' }, { joinMode: 'invite' }, true],
])('a group %s', (_, now, touched, isShown) => {
  // `now` is spread last, so a row can replace the default of a listed group.
  const saved = { ...valuesOf(groupOf('public')), listedOnProfile: true, ...now };
  expect(typedOver(saved, touched).listedOnProfile).toBe(isShown);
});

test.each(['public', 'private', 'broadcast', 'premium'])(
  'whoever describes a %s group leaves its name, its door and its switches to others',
  (type) => {
    const change = { description: 'For all' };
    // Only the touched description is sent; `access` and `settings` are still there, but empty.
    expect(changesOf(groupOf(type), { touched: change })).toEqual({ ...change, access: {}, settings: {} });
  },
);

// A new type brings the full `access` object along, the same one that an untouched form sends,
// while `settings` stays empty.
test('a group of another type gets all of its access anew', () =>
  expect(changesOf(groupOf('public'), { touched: { type: 'private' } })).toEqual({
    type: 'private',
    access: sent('public').access,
    settings: {},
  }));

test('a saved group keeps what the form does not know, and copies the last day up', () => {
  const saved = withPayload(groupOf('private'), sent('private', { applyBy: '2027-01-01' }));
  expect(saved).toMatchObject({ applyBy: '2027-01-01', place: null, settings: { mastermind: null } });
});

test('the seats of a mastermind can be changed, and are those that everybody reads', () => {
  // Looks through all communities for one with a mastermind group, instead of relying on the
  // first.
  const home = world.communities.find(({ groups }) => groups.some(({ mastermind }) => mastermind))!;
  const table = home.groups.find(({ mastermind }) => mastermind)!;
  const group = groupView(world, home, table, world.people[0]!);
  // Seats are typed as text and sent as a number: '14' ends as 14 both in the group's `mastermind`
  // and in its `settings`.
  const payload = payloadOf({ ...valuesOf(group), seats: '14' }, offersOf(group), group.type);
  expect(withPayload(group, payload)).toMatchObject({
    mastermind: { seats: 14 },
    settings: { mastermind: { seats: 14 } },
  });
});

/**
 * The id is made of kind and group, so a rule for the whole community gets 'link null'. The test
 * of draft ids below relies on that form.
 */
const rule = (kind: string, groupId: string | null = null): ModerationRule => ({
  id: `${kind} ${groupId}`,
  kind,
  groupId,
  action: 'warn',
  enabled: true,
  config: {},
});

test.each([
  [true, 'hold'],
  [false, 'warn'],
])('the hold switch set to %s leaves other rules alone', (enabled, action) => {
  const link = { ...rule('link'), config: { allowDomains: ['a.in'] } };
  // Rules for a single group or of another kind come first and unchanged. Then follow the
  // community-wide phone and link rules: the phone rule is added although none was given, and the
  // link rule keeps its allowed domains. Switched off, the link rule goes back to 'warn', while
  // the phone rule keeps 'hold' and is merely disabled.
  expect(withHold([link, rule('link', 'g'), rule('custom_phrase')], enabled)).toEqual([
    { kind: 'link', groupId: 'g', action: 'warn', enabled: true },
    { kind: 'custom_phrase', groupId: null, action: 'warn', enabled: true },
    { kind: 'phone_number', groupId: null, action: 'hold', enabled },
    { kind: 'link', groupId: null, action, enabled, config: link.config },
  ]);
});

test('two colleagues change the rules at once, and both changes hold', () => {
  const words = (...phrases: string[]) => ({ ...rule('custom_phrase'), config: { phrases } });
  const shown = [rule('link'), words('spam')];
  const now = [{ ...rule('link'), enabled: false }, words('spam', 'loan')];
  // The reader saw 'spam' and added 'bet'; meanwhile a colleague added 'loan' and disabled the
  // link rule. The result is built on `now`, so it has all three phrases and the disabled link.
  expect(rulesOnTopOf(now, shown, withPhrase(shown, 'bet'))).toMatchObject([
    { kind: 'link', enabled: false },
    { kind: 'custom_phrase', config: { phrases: ['spam', 'bet', 'loan'] } },
  ]);
});

// On defaults, even a rule that has an id gets a draft one. Otherwise the saved 'link null' keeps
// its id, and only the new rule for group 'g' is given a draft id.
test.each([
  [true, ['draft-link', 'draft-link-g']],
  [false, ['link null', 'draft-link-g']],
])('ids of saved rules, on defaults: %s', (usingDefaults, ids) => {
  const { rules } = withRules({ usingDefaults, rules: [rule('link')] }, [rule('link'), rule('link', 'g')]);
  expect(rules.map(({ id }) => id)).toEqual(ids);
});

// A known kind among the hits decides first, even after an unknown one such as 'odd'. Failing
// that, the reason's text is matched, and with neither the general wording is used.
test.each([
  [['odd', 'link'], 'phone', modq.plainWhy.link],
  [['odd'], 'Shares a phone number', modq.plainWhy.phone_number],
  [[], null, modq.plainWhy.other],
])('why a post with %j and the reason "%s" was held', (kinds, reason, text) => {
  const hits = kinds.map((kind) => ({ kind, start: 0, end: 1, match: null }));
  expect(whyHeld({ evidence: { hits }, reason }, modq.plainWhy)).toBe(text);
});

test('a name is cut to its first word, an alias never', () => {
  expect(namesOf({ displayName: 'Asha Devi Rao', alias: 'A' }).short).toBe('Asha');
  expect(namesOf({ displayName: null, alias: 'Member 48' }).short).toBe('Member 48');
});

test('the link of the community is handed out for those groups alone in which it ends', () => {
  // Cloned because the test hides a group and `enterOpenGroups` adds a member, and neither may
  // leak into the shared world.
  const groups = structuredClone(community.groups).filter(
    ({ type, archivedAt }) => type !== 'premium' && !archivedAt,
  );
  // An open group taken off the profile: open alone must not be enough to be entered.
  const trip = groups.findLast(({ joinMode }) => joinMode === 'open')!;
  trip.access.listedOnProfile = false;
  enterOpenGroups({ ...community, groups }, 'somebody new');
  const entered = groups.filter(({ members }) => members.some(({ personId }) => personId === 'somebody new'));
  expect(entered).not.toContain(trip);
  // Holds the form's `comesWithCommunity` to what the service really did, so the two can't drift
  // apart.
  expect(groups.filter(comesWithCommunity)).toEqual(entered);
});
