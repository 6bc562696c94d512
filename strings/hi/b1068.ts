import type { b1068 as en } from '../en/b1068';
import type { HindiOf } from '../HindiOf';

export const b1068: HindiOf<typeof en> = {
  reactionNames: { love: 'प्यार', namaste: 'नमस्ते' },
  join: { group: 'ग्रुप' },
};
