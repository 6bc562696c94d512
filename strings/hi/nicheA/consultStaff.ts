import type { consultStaff as en } from '../../en/nicheA/consultStaff';
import type { HindiOf } from '../../HindiOf';

export const consultStaff: HindiOf<typeof en> = {
  missedTag: 'पैसा वापस',
  nameAndBirth: 'नाम और जन्म',
  asked: (name) => (name ? `${name} का सवाल` : 'सवाल'),
};
