import type { hubV8CG as en } from '../../en/offers/hubV8CG';
import type { HindiOf } from '../../HindiOf';

export const hubV8CG: HindiOf<typeof en> = {
  resultMeta: (prize, entrants) => `${prize} · ${entrants} ने हिस्सा लिया`,
  won: (names, more) => `विजेता: ${more ? `${names.join(', ')} और ${more} लोग` : names.join(' और ')}`,
  youWon: 'आप जीत गए!',
  notThisTime: (entries) => `इस बार नहीं। आपकी ${entries} एंट्री ${entries === 1 ? 'थी' : 'थीं'}।`,
  youHad: (entries) => `आपकी ${entries} एंट्री ${entries === 1 ? 'थी' : 'थीं'}`,
};
