/*
 * Checks how a form becomes a request body, how a link's line of facts is worded, and which groups
 * get a switch for joining. The cases call plain functions with literal values, so nothing is
 * rendered or fetched.
 */
import type { InviteLink } from '@/contract/links';
import { linksPage } from '@/strings/en/linksPage';

import { hasSwitch } from './JoinSwitches';
import { linkBody, type LinkForm, metaOf } from './inviteLinks';

/**
 * Label and message hold a space rather than nothing, so the cases also show that text which trims
 * to nothing is not sent.
 */
const blank: LinkForm = {
  channel: 'poster',
  label: ' ',
  groupId: null,
  item: null,
  message: ' ',
  ends: false,
  endsOn: '',
};
const item = { slug: 'event', id: 'e' };

// The last row fixes the time zone: 18:29:59 UTC is 23:59:59 at UTC+5:30, the last second of 31
// March there.
test.each<[string, Partial<LinkForm>, object]>([
  ['nothing else', {}, {}],
  ['an item and a group', { item, groupId: 'g' }, { item }],
  ['a group and a name', { groupId: 'g', label: ' Bio ' }, { groupId: 'g', label: 'Bio' }],
  ['an end that is switched off', { endsOn: '2026-03-31' }, {}],
  ['an end', { ends: true, endsOn: '2026-03-31' }, { expiresAt: '2026-03-31T18:29:59.000Z' }],
])('a link with %s', (_, typed, sent) =>
  expect(linkBody({ ...blank, ...typed })).toEqual({ channel: 'poster', ...sent }),
);

test('a link that was turned off says so first, and still tells what it brought', () => {
  // Uses and bought differ on purpose: with an item the line shows 2 bought, and without one it
  // shows 4 joined.
  const link: InviteLink = {
    id: 'l',
    channel: null,
    label: null,
    groupId: null,
    item,
    url: null,
    code: 'ABC',
    revokedAt: '2026-01-01T00:00:00.000Z',
    forImport: true,
    opens: 1,
    uses: 4,
    bought: 2,
    maxUses: null,
    expiresAt: null,
    message: null,
  };
  expect(metaOf(link, undefined, linksPage, 'Move')).toBe('Turned off · Move · opened once · 2 bought');
  expect(metaOf({ ...link, revokedAt: null, item: null }, undefined, linksPage, 'Move')).toBe(
    'Move · opened once · 4 joined',
  );
});

test.each([
  ['public', 'open', true],
  ['public', 'approval', true],
  ['private', 'approval', false],
] as const)('a %s group with the door "%s" opens and closes by a switch: %s', (type, joinMode, switched) =>
  expect(hasSwitch({ type, joinMode, archivedAt: null })).toBe(switched),
);
