/*
 * Hindi wording for a seller answering a return request.
 */
import type { manageSell31 as en } from '../../en/convMarketSell/manageSell31';
import type { HindiOf } from '../../HindiOf';

/**
 * उनकी in mHerReason is a respectful form that fits a man or a woman. The refund is described as
 * following the item's return.
 */
export const manageSell31: HindiOf<typeof en> = {
  titleReturnFrom0: 'वापसी: {0}',
  subOrders0: 'ऑर्डर · {0}',
  purpose0AskedTo: '{0} ने यह ऑर्डर लौटाने को कहा है।',
  mHerReason: 'उनकी वजह',
  bodyColourIsDarker: 'रंग फ़ोटो से ज़्यादा गहरा है।',
  sectionYourAnswer: 'आपका जवाब',
  hFullRefund: '{0} का पूरा रिफ़ंड',
  mAfterTheScarf: 'स्कार्फ़ वापस आने के बाद',
  actionApproveFullRefund: 'पूरा रिफ़ंड मंज़ूर करें',
};
