import type { hubV8D3 as en } from '../../en/offers/hubV8D3';
import type { HindiOf } from '../../HindiOf';

export const hubV8D3: HindiOf<typeof en> = {
  howItWorks: 'यह कैसे होता है',
  marking: (correct, wrong) => `सही पर +${correct}, गलत पर ${wrong}`,
  markingEnd: 'अंक',
  rankAfter: 'रैंक टेस्ट बंद होने के बाद',
  rankEnd: 'रैंक',
  scored: (score, of, rank) => `आपके ${of} में से ${score} अंक${rank ? ` · रैंक ${rank}` : ''}`,
  notAttempted: 'आपने अभी नहीं दिया',
};
