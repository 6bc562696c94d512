import type { moderation as en } from '../en/moderation';
import type { HindiOf } from '../HindiOf';

export const moderation: HindiOf<typeof en> = {
  action: {
    hold: 'रोकी गई',
    remove: 'हटाया गया',
    block: 'ब्लॉक',
    mute: 'म्यूट',
    unmute: 'म्यूट हटा',
    warn: 'चेतावनी',
    ban: 'बैन',
    allow: 'मंज़ूर',
  },
  appeal: 'फिर से देखने को कहें',
};
