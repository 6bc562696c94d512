import type { horoscopePage as en } from '../en/horoscopePage';
import type { HindiOf } from '../HindiOf';
import { ratings } from './lightKinds/ratings';

export const horoscopePage: HindiOf<typeof en> = {
  ...ratings,
  period: 'अवधि',
  periods: { day: 'आज', week: 'इस हफ़्ते', month: 'इस महीने' },
  allSigns: 'सभी राशियाँ',
  makeMine: (sign) => `${sign} को मेरी राशि बनाएँ`,
  nowMine: (sign) => `अब आपकी राशि ${sign} है`,
};
