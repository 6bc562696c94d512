/*
 * Hindi wording for a creator's brand deals and the stages they pass through.
 */
import type { workB06 as en } from '../../en/convCreatorGrowth/workB06';
import type { HindiOf } from '../../HindiOf';

/**
 * Status chips such as नई and पूरी are feminine to agree with डील.
 */
export const workB06: HindiOf<typeof en> = {
  titleBrandDeals: 'ब्रांड डील',
  subManage0: 'मैनेज · {0}',
  purposeBrandsThatWant: 'जो ब्रांड आपके साथ काम करना चाहते हैं।',
  chipAll: 'सभी',
  chipNew: 'नई',
  chipTalking: 'बातचीत',
  chipLive: 'चालू',
  chipDone: 'पूरी',
  chipDeclined: 'मना की',
  mNotAnsweredYet: 'अभी जवाब बाकी: {0}',
  mYouReAgreeingPrice: 'दाम पर बात चल रही है।',
  mAgreedThePost: 'बात पक्की। पोस्ट आने वाली है।',
};
