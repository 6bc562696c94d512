/*
 * Lists pictures of running a community's groups: settings, members, moderation, quiet and hidden
 * members. Shared route objects are spread and then given another person or a press. One entry has
 * a function for its route, because it must change data through the API before there is something
 * to show.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { callApi } from '../lib/callApi';
import type { AskAs, Pictures } from '../lib/picture';

const communityId = demoId('community riverside');
const C = `/community/${communityId}`;
const group = (key: string, page: string) => `${C}/groups/${demoId(`group riverside ${key}`)}/${page}`;
const presses = (name: RegExp) => (page: Page) => page.getByRole('button', { name }).first().click();

/**
 * Hides a member with the token of the person the picture is for, then returns the blocks page.
 * The call is awaited first, so the page opens after the member has been hidden.
 */
async function withHidden({ api, token }: AskAs) {
  const at = { communityId, membershipId: demoId('membership riverside 7') };
  await callApi(api, 'post', '/v1/communities/{communityId}/members/{membershipId}/hide', { token, at });
  return `${C}/blocks`;
}

/**
 * Spread this before any override: in the moderator's entry the later as replaces 'creator' while
 * the route stays.
 */
const settings = { as: 'creator', route: group('injuries', 'settings') } as const;
const moderation = { as: 'creator', route: group('crew', 'moderation') } as const;
const quiet = { as: 'creator', route: `${C}/automations/at-risk` } as const;

export const pictures: Pictures = {
  'team settings': settings,
  'team settings, paid': { as: 'creator', route: group('squad', 'settings') },
  'team settings, more': { ...settings, act: presses(/^(More options|और विकल्प)/) },
  'team settings, moderator': { ...settings, as: 'moderator' },
  'team members': { as: 'creator', route: group('squad', 'members') },
  'team moderation': moderation,
  'team moderation, a rule': { ...moderation, act: presses(/^(Links|लिंक)/) },
  'team moderation, muted': { ...moderation, act: presses(/^(Muted members|म्यूट मेंबर)/) },
  'team quiet members': quiet,
  'team quiet members, the text': { ...quiet, act: presses(/^(Edit message|मैसेज बदलें)/) },
  'team hidden members': { as: 'member', route: withHidden },
  'team panes': { as: 'creator', route: '/gallery?section=TeamPanes' },
};
