import type { horoscopePage as en } from '../en/horoscopePage';
import type { HindiOf } from '../HindiOf';

export const horoscopePage: HindiOf<typeof en> = {
  period: 'अवधि',
  periods: { day: 'आज', week: 'इस हफ़्ते', month: 'इस महीने' },
  allSigns: 'सभी राशियाँ',
  makeMine: (sign) => `${sign} को मेरी राशि बनाएँ`,
  nowMine: (sign) => `अब आपकी राशि ${sign} है`,
  areas: { career: 'करियर', money: 'पैसा', love: 'प्रेम', health: 'सेहत' },
  levels: ['मुश्किल', 'धीमा', 'सामान्य', 'अच्छा', 'बहुत अच्छा'],
};
