/*
 * Lists pictures of what opens from links, invite codes and scans, for people signed out, new or
 * already members. Entries without a person are the signed-out ones. Some steps wait for what
 * follows a join, such as a question or an alert.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * The public address of an event. The item page below derives its own from it: the first
 * /riverside is cut off and /open put in front, giving /open/event/ and the id, with the handle
 * moved to the query.
 */
const event = `/riverside/event/${demoId('event riverside long-run')}`;

export const pictures: Pictures = {
  'invite, signed out': { route: '/join/RUN6AM' },
  'invite that works no more': { route: '/join/OLD123' },
  'invite that waits for a yes': { route: '/join/TADKA1', as: 'newcomer' },
  'item, signed out': { route: event },
  'creator, signed out': { route: '/meera' },
  creator: { route: '/discover/creator/meera', as: 'member' },
  'creator of finance': { route: '/discover/creator/vikram', as: 'newcomer' },
  'item page': { route: `/open${event.replace('/riverside', '')}?handle=riverside`, as: 'newcomer' },
  'item that is gone': { route: '/open/course/x?handle=ledger', as: 'member' },
  'public community': { route: '/discover/riverside', as: 'newcomer' },
  'public community of finance': { route: '/discover/ledger', as: 'newcomer' },
  'paste a link': {
    route: '/paste-link',
    as: 'member',
    // A bare code is enough as input; the community's name appearing shows that it was resolved.
    act: async (page) => {
      await page.getByRole('textbox').fill('RUN6AM');
      await page.getByText('Riverside Runners').first().waitFor();
    },
  },
  'scan to join': { route: '/scan-join', as: 'member' },
  topics: { route: '/topics', as: 'newcomer' },
  notify: { route: '/notify', as: 'newcomer' },
  'nothing here': { route: '/no/such/page/at/all', as: 'member' },
  'question after joining': {
    route: '/join/MATHS1',
    as: 'newcomer',
    act: (page) => page.getByRole('radiogroup').waitFor(),
  },
  'group behind a link': {
    route: `/open/group/${demoId('group ledger deep')}?handle=ledger`,
    as: 'member',
  },
  'joined for an event': { route: '/join/LONGRUN', as: 'newcomer' },
  'joined by a link': {
    route: `/open/group/${demoId('group riverside crew')}?handle=riverside&join=1`,
    as: 'newcomer',
    // With join=1 in the route the step presses nothing and just waits for the alert.
    act: (page) => page.getByRole('alert').waitFor(),
  },
};
