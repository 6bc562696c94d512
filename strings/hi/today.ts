/*
 * Holds Hindi texts for the day's summary: earnings, a failed load, and the welcome after creating
 * a community.
 */
import type { today as en } from '../en/today';
import type { HindiOf } from '../HindiOf';

export const today: HindiOf<typeof en> = {
  upi: 'UPI',
  bank: 'बैंक अकाउंट',
  earnedToday: 'आज की कमाई',
  failed: 'आज के आँकड़े नहीं आ पाए।',
  tryAgain: 'फिर से कोशिश करें',
  latestGroups: 'आपके ग्रुप में',
  alsoIn: 'आप इनमें भी हैं',
  justCreated: {
    // The verb is feminine to agree with the word for community, whatever the name is.
    title: (name) => `${name} शुरू हो गई`,
    body: 'अपने लोगों को लिंक भेजें और पहली पोस्ट से उनका स्वागत करें।',
    share: 'लिंक शेयर करें',
    firstPost: 'पोस्ट लिखें',
    linkCopied: 'लिंक कॉपी हो गया',
    shareFailed: 'लिंक शेयर नहीं हुआ। फिर से कोशिश करें।',
  },
};
