/*
 * Hindi wording for creators growing their membership: bringing an old group over, viewing members
 * synced from a website, and brand work. The move runs through three entries, from posting a link
 * and announcement, to uploading a file of paid members, to watching progress and ending the move.
 * Two sections come from their own modules and sit beside the inline ones.
 */
import type { convCreatorGrowth as en } from '../en/convCreatorGrowth';
import type { HindiOf } from '../HindiOf';
import { manageGrow22 } from './convCreatorGrowth/manageGrow22';
import { workB06 } from './convCreatorGrowth/workB06';

/**
 * In body0IsMoving {0} is the community on the move and {1} is where to join. The message asks
 * people to use the phone number already on record, which fits manageMem13, where paid members are
 * matched by phone. t170Of1 names the total first, so 40 of 100 reads 100 में से 40.
 */
export const convCreatorGrowth: HindiOf<typeof en> = {
  manageMem12: {
    titleMoveFromTelegram: 'Telegram से यहाँ आएँ',
    subMembers0: 'सदस्य · {0}',
    t17PostThisIn: 'इसे पुराने ग्रुप में पोस्ट करें',
    purposeTheLinkTracks: 'लिंक गिनता है कि कौन आया, ताकि आप देख सकें कि कितने लोग आ गए।',
    kickYourMoveLink: 'आपका लिंक',
    actionCopy: 'कॉपी करें',
    kickAnnouncementToPost: 'पोस्ट करने का मैसेज',
    body0IsMoving: '{0} अब zelmora पर आ रहा है। अब से हम वहीं मिलेंगे। जो फ़ोन नंबर हमारे पास है, उसी से यहाँ जुड़ें: {1}',
    actionCopyTheMessage: 'मैसेज कॉपी करें',
    noteWeNeverRead: 'हम आपका पुराना ग्रुप कभी नहीं पढ़ते। लिंक आप ख़ुद पोस्ट करते हैं।',
    actionNextPaidMembers: 'आगे: पेमेंट कर चुके सदस्य',
  },
  manageMem13: {
    titleMoveFromTelegram: 'Telegram से यहाँ आएँ',
    subMembers0: 'सदस्य · {0}',
    t17PaidMembersFrom: 'पुराने ग्रुप के पेमेंट कर चुके सदस्य',
    purposeMatchedByPhone: 'हम उन्हें फ़ोन नंबर से पहचानते हैं।',
    hMmPaidMembersCsv: 'सदस्य.CSV',
    m0Rows: '{0} लाइनें · {1}',
    actionReplace: 'बदलें',
    statAdded: 'जोड़े गए',
    statUpdated: 'अपडेट हुए',
    statAlreadyHere: 'पहले से यहाँ',
    actionUploadFixedCSV: 'फिर अपलोड करें',
    actionFinish: 'पूरा करें',
  },
  manageMem14: {
    titleMoveFromTelegram: 'Telegram से यहाँ आएँ',
    subMembers0: 'सदस्य · {0}',
    purposeStarted0Oct: 'शिफ़्टिंग {0} को शुरू हुई।',
    t170Of1: '{1} में से {0}',
    sectionReminders: 'रिमाइंडर',
    actionCopyTheMessage: 'मैसेज कॉपी करें',
    actionDoneMovingStop: 'शिफ़्टिंग पूरी करें',
  },
  manageGrow28: {
    titleSyncedMembers: 'आपकी वेबसाइट के सदस्य',
    subIntegrations0: 'जुड़े ऐप · {0}',
    chipAll: 'सभी',
    chipActive: 'चालू',
    chipEnded: 'ख़त्म',
    noteEndedMeansYour: 'ख़त्म यानी आपकी वेबसाइट ने बताया कि प्लान पूरा हो गया।',
  },
  manageGrow22,
  workB06,
};
