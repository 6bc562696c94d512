/*
 * Names each picture of a community's admin pages and gives the route, the person it is viewed as
 * and sometimes an `act` to run on the page. Entries with an `act` spread a base from `page`, so
 * the route and person stay the same while what is on screen changes.
 */
import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

const at = (handle: string, path: string) => `/community/${demoId(`community ${handle}`)}/${path}`;
const page = (path: string): Picture => ({ route: at('riverside', path), as: 'creator' });

export const pictures: Pictures = {
  'admin, settings': page('settings'),
  'admin, more settings': {
    ...page('settings'),
    // Scrolls to the last switch, so that the lower end of the settings is in view.
    act: (tab) => tab.getByRole('switch').last().scrollIntoViewIfNeeded(),
  },
  'admin, rules': page('settings?section=rules'),
  'admin, settings of another': { route: at('riverside', 'settings'), as: 'moderator' },
  'admin, team': page('team'),
  'admin, one of the team': {
    ...page('team'),
    act: (tab) => tab.getByRole('button', { name: 'Sunita', exact: false }).first().click(),
  },
  'admin, somebody joins the team': {
    ...page('team'),
    // The name is matched only at its start, so a longer label still fits. `first()` is needed
    // because a click on several matches throws.
    act: (tab) =>
      tab
        .getByRole('button', { name: /^(Add to the team|टीम में जोड़ें)/ })
        .first()
        .click(),
  },
  'admin, topic': page('niche'),
  'admin, more of the topic': {
    ...page('niche'),
    act: (tab) => tab.getByRole('radio').last().scrollIntoViewIfNeeded(),
  },
  'admin, another topic': {
    ...page('niche'),
    // Matched from end to end and without `first()`, so exactly one button may be called this.
    act: (tab) => tab.getByRole('button', { name: /^(Change|बदलें)$/ }).click(),
  },
  'admin, answers': { route: at('chalk', 'niche/answers'), as: 'creator' },
  'admin, designs': { route: '/gallery?section=AdminDesigns' },
};
