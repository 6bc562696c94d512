import type { modHome as en } from '../en/modHome';
import type { HindiOf } from '../HindiOf';

export const modHome: HindiOf<typeof en> = {
  runMeta: (members, earned) => (earned ? `${members} · 30 दिन में ${earned}` : members),
};
