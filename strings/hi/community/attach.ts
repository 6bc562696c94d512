import type { attach as en } from '../../en/community/attach';
import type { HindiOf } from '../../HindiOf';

export const attach: HindiOf<typeof en> = {
  hubMeta: 'जो आप बेचते हैं',
  liveMeta: 'वीडियो, अभी या बाद में',
  recipeMeta: 'क्या-क्या लगेगा, और कैसे बनेगा',
  itineraryMeta: 'हर दिन का प्लान',
  activityMeta: 'बच्चे के साथ करने की कोई चीज़',
  reviewMeta: 'क्या अच्छा लगा और क्या नहीं',
  structuredMeta: 'एक कार्ड जो आसानी से समझ आए',
  lookMeta: 'एक लुक, और कहाँ से लें',
  horoscopeMeta: 'एक दिन की सभी 12 राशियाँ',
};
