import type { credits as en } from '../../en/community/credits';
import type { HindiOf } from '../../HindiOf';

export const credits: HindiOf<typeof en> = {
  unit: 'क्रेडिट',
  mostPicked: 'सबसे पसंदीदा',
  plusFree: (count) => `+${count} मुफ़्त`,
  refunded: 'वापस मिले',
  bought: 'ख़रीदे',
  earned: 'मिले',
  spent: 'ख़र्च हुए',
  consult: (minutes) => `सलाह, ${minutes} मिनट`,
  priority: 'प्रायोरिटी मैसेज',
};
