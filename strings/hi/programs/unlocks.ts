import type { unlocks as en } from '../../en/programs/unlocks';

export const unlocks: typeof en = (title) => `इससे खुलेगा: ${title}`;
