import type { hubV8CG as en } from '../../en/offers/hubV8CG';
import type { HindiOf } from '../../HindiOf';

export const hubV8CG: HindiOf<typeof en> = {
  resultMeta: (prize, entrants) => `${prize} · ${entrants} ने हिस्सा लिया`,
  won: (names, more) => `विजेता: ${more ? `${names.join(', ')} और ${more} अन्य` : names.join(' और ')}`,
  youWon: 'आप जीत गए!',
  notThisTime: (entries) => `इस बार नहीं। आपकी ${entries} एंट्री थी।`,
  youHad: (entries) => `आपकी ${entries} एंट्री थी`,
};
