import type { moderation as en } from '../en/moderation';
import type { HindiOf } from '../HindiOf';

export const moderation: HindiOf<typeof en> = {
  appeal: 'फिर से देखने को कहें',
};
