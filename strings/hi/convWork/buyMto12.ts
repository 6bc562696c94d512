/*
 * Hindi text for made-to-order purchases, with filter chips and a legend.
 */
import type { buyMto12 as en } from '../../en/convWork/buyMto12';
import type { HindiOf } from '../../HindiOf';

/**
 * The legend line quotes the chipNeedsYou and chipInProgress wording, so edit them together.
 */
export const buyMto12: HindiOf<typeof en> = {
  titleMyOrders: 'आपके लिए बना',
  subCustomOrders: 'ऑर्डर पर बना · {0}',
  chipAll: 'सब',
  chipNeedsYou: 'आपकी बारी',
  chipInProgress: 'चल रहे',
  chipDone: 'पूरे हुए',
  sectionWhatTheWords: 'इन शब्दों का मतलब',
  mNeedsYou: 'आपकी बारी: {0} को आपके जवाब का इंतज़ार है। चल रहे: {1} काम पर हैं, आपको कुछ नहीं करना।',
};
