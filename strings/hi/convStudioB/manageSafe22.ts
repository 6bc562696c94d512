/*
 * Hindi text for member help requests, sorted into access, orders and appeals. The red note's 6
 * hours is fixed text, unlike the reply limit in {0}.
 */
import type { manageSafe22 as en } from '../../en/convStudioB/manageSafe22';
import type { HindiOf } from '../../HindiOf';

export const manageSafe22: HindiOf<typeof en> = {
  titleMemberRequests: 'सदस्यों की मदद',
  subMembers0: 'मेंबर · {0}',
  purposeMembersWhoNeed: 'जिन मेंबर को आपकी ज़रूरत है। {0} घंटे के अंदर जवाब दें।',
  segAccess: 'एक्सेस',
  segOrders: 'ऑर्डर',
  segAppeals: 'फ़ैसले',
  noteTitleRed: 'लाल वाले पहले',
  noteLessThan: '6 घंटे से कम बचे हैं, या समय निकल चुका है।',
};
