/*
 * Lists pictures of groups across several demo communities: lists, the about page, joining,
 * applying and creating. Many entries share the join or application page and differ by group and
 * person, which decides the state shown. So a changed pairing can show another state under the
 * same title.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const community = (handle: string) => `/community/${demoId(`community ${handle}`)}`;
/**
 * The handle is used twice, for the community and inside the group's own phrase, so a group is
 * tied to the community it is opened in.
 */
const group = (handle: string, key: string, page: string) =>
  `${community(handle)}/groups/${demoId(`group ${handle} ${key}`)}/${page}`;
/**
 * A query part without its question mark; the apply route adds that itself.
 */
const builders = `groupId=${demoId('group promptly builders')}`;
/**
 * There is no first() here, so exactly one element may match; Playwright throws when a click finds
 * several.
 */
const more = (page: Page) => page.getByText(/More options|और विकल्प/).click();

export const pictures: Pictures = {
  'groups, list': { route: `${community('riverside')}/groups`, as: 'member' },
  'groups, archived': { route: `${community('riverside')}/groups/archived`, as: 'member' },
  'groups, about': { route: group('riverside', 'crew', 'about'), as: 'member' },
  'groups, join': { route: group('chalk', 'parents', 'join'), as: 'member' },
  'groups, pending': { route: group('ledger', 'tax', 'join'), as: 'member' },
  'groups, application': { route: group('ledger', 'tax', 'application'), as: 'member' },
  'groups, declined': { route: group('promptly', 'agencies', 'application'), as: 'moderator' },
  'groups, removed': { route: group('promptly', 'agencies', 'join'), as: 'creator' },
  'groups, full': { route: group('promptly', 'desk', 'join'), as: 'moderator' },
  'groups, mastermind': { route: group('promptly', 'builders', 'join'), as: 'moderator' },
  'groups, mastermind, closed': { route: group('promptly', 'founders', 'join'), as: 'moderator' },
  'groups, apply': { route: `${community('promptly')}/mastermind/apply?${builders}`, as: 'moderator' },
  'groups, applications': { route: `${community('promptly')}/mastermind/applications`, as: 'creator2' },
  'groups, new paid': { route: `${community('riverside')}/groups/new?preset=paid`, as: 'creator', act: more },
  'groups, new mastermind': {
    route: `${community('riverside')}/groups/new?preset=mastermind`,
    as: 'creator',
  },
};
