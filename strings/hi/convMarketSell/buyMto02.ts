/*
 * Hindi wording for a caricature made to order at a fixed price.
 */
import type { buyMto02 as en } from '../../en/convMarketSell/buyMto02';
import type { HindiOf } from '../../HindiOf';

/**
 * {0} changes meaning by key: a limit of people, days until the file, or the number of free
 * changes.
 */
export const buyMto02: HindiOf<typeof en> = {
  titleCaricature: 'कैरिकेचर',
  subCustomOrders: 'ऑर्डर पर बने काम · {0}',
  labelShare: 'शेयर करें',
  mAFunExaggerated: 'आपकी फ़ोटो से {0} लोगों तक का मज़ेदार चित्र।',
  tagFixedPrice: 'तय दाम',
  tagFile0: '{0} दिन में फ़ाइल',
  span0ChangesFree: '{0} बदलाव मुफ़्त',
  sectionHowItWorks: 'यह कैसे होता है',
  actionOrder0: 'ऑर्डर करें · {0}',
};
