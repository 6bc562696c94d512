/*
 * Lists pictures of inbox settings and automatic replies for a creator. One shared entry is used
 * plain and with a press.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const at = (handle: string, page: string) => `/community/${demoId(`community ${handle}`)}/${page}`;
const replies = { route: at('riverside', 'automations/replies'), as: 'creator' } as const;

export const pictures: Pictures = {
  'inbox tools, settings': { route: at('riverside', 'inbox/settings'), as: 'creator' },
  'inbox tools, auto replies': replies,
  'inbox tools, no quiet hours': { route: at('chalk', 'automations/replies'), as: 'creator' },
  'inbox tools, a reply': {
    ...replies,
    // The curly quotes belong to the pattern, so the keyword must be shown in quotes to match.
    act: (page) => page.getByRole('button', { name: /“parking”/ }).click(),
  },
};
