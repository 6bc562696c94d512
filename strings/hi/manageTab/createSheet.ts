import type { createSheet as en } from '../../en/manageTab/createSheet';
import type { HindiOf } from '../../HindiOf';

export const createSheet: HindiOf<typeof en> = {
  createIn: 'कहाँ बनाएँ',
  createInA11y: (community) => `${community} में बनाएँ`,
};
