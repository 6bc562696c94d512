/*
 * Describes the pictures of a community's member pages as plain data: a route, the account that
 * opens it and sometimes a step to take once the page is there. Two small helpers build the routes
 * from readable handles, and entries that need a step spread a ready picture and add an act to it.
 */
import { demoId } from '@/service/frame/ids';
import { personId } from '@/service/world/people';

import type { Picture, Pictures } from '../lib/picture';

/**
 * The handle becomes part of the phrase given to demoId, so at('ledger', 'import') is /community/,
 * the id of 'community ledger', then /import.
 */
const at = (handle: string, path: string) => `/community/${demoId(`community ${handle}`)}/${path}`;
const page = (path: string): Picture => ({ route: at('riverside', path), as: 'creator' });

export const pictures: Pictures = {
  'members, everybody': page('members'),
  'members, picked': {
    ...page('members'),
    // Select comes first because the ticking belongs to that mode; nth counts from zero, so nth(1)
    // ticks the second checkbox.
    act: async (tab) => {
      await tab.getByRole('button', { name: /^(Select|चुनें)$/ }).click();
      await tab.getByRole('checkbox').nth(1).click();
    },
  },
  'members, one of them': page(`members?membershipId=${demoId('membership riverside arjun')}`),
  'members, who wants to join': page('join-requests'),
  'members, brought over': page('import'),
  'members, the link to come over': {
    ...page('import'),
    act: (tab) => tab.getByRole('button', { name: /^(The link|लिंक और)/ }).click(),
  },
  'members, a move begins': { route: at('ledger', 'import'), as: 'creator2' },
  'members, the log': page('growth/audit'),
  'members, one line of the log': {
    ...page('growth/audit'),
    // Several lines can carry this number, and a click on more than one match throws, hence
    // first().
    act: (tab) =>
      tab
        .getByRole('button', { name: /ZM-2041/ })
        .first()
        .click(),
  },
  'members, connected apps': page('integrations'),
  'members, apps of another': { route: at('ledger', 'integrations'), as: 'creator2' },
  'members, from a website': { route: at('ledger', 'integrations/members'), as: 'creator2' },
  'members, designs': {
    route: '/gallery?section=MemberDesigns',
    act: (tab) => tab.getByText('The old mailing list').scrollIntoViewIfNeeded(),
  },
  'members, whose copy': {
    ...page('growth/trace'),
    // Types just the first eight characters of the person's id as the code, then searches for it.
    act: async (tab) => {
      await tab.getByRole('textbox', { name: /^(Code|कोड)$/ }).fill(personId('neha').slice(0, 8));
      await tab.getByRole('button', { name: /^(Find|खोजें)$/ }).click();
    },
  },
};
