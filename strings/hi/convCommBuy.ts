/*
 * Hindi wording for a community's selling page, with its tabs, status filters and a one-time
 * verification prompt.
 */
import type { convCommBuy as en } from '../en/convCommBuy';
import type { HindiOf } from '../HindiOf';

/**
 * h0DraftsWait puts the count after a colon, so the same phrase reads correctly for 1 or 5.
 */
export const convCommBuy: HindiOf<typeof en> = {
  manageSell54: {
    subYours0: 'आपकी · {0}',
    labelAdd: 'बेचने के लिए कुछ जोड़ें',
    tabChats: 'चैट',
    tabBookBuy: 'बुकिंग और ख़रीद',
    tabReels: 'रील्स',
    tabAbout: 'परिचय',
    purposeWhatMembersCan: 'मेंबर यहाँ क्या ख़रीद सकते हैं। ड्राफ़्ट सिर्फ़ आपको दिखते हैं।',
    chipAll: 'सभी',
    chipLive: 'चालू',
    chipDrafts: 'ड्राफ़्ट',
    h0DraftsWait: 'रुके हुए ड्राफ़्ट: {0}',
    mVerifyOnce0: 'एक बार वेरिफ़ाई करें। करीब {0} मिनट लगेंगे।',
    actionVerifyNow: 'अभी वेरिफ़ाई करें',
  },
};
