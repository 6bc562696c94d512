/*
 * Hindi text for the plans and pricing screen, including the overdue notice.
 */
import type { manageMoney04 as en } from '../../en/convMoney/manageMoney04';
import type { HindiOf } from '../../HindiOf';

/**
 * The grace period note states a rule: members with an overdue payment stay in until the period
 * ends, then lose the group.
 */
export const manageMoney04: HindiOf<typeof en> = {
  titlePlansAndPricing: 'प्लान और दाम',
  subMoney0: 'पैसे · {0}',
  labelAdd: 'नया प्लान',
  purposeWhoPaysYou: 'कौन आपको हर महीने पैसे देता है, और जाने वालों को आप क्या ऑफ़र देते हैं।',
  m0MonthOpens: '{0} · {1} का एक्सेस',
  actionEdit: 'बदलें',
  statPaying: 'पैसे देते हैं',
  statAMonth: 'हर महीने',
  statOverdue: 'बकाया',
  noteTitleGracePeriod: 'मोहलत',
  noteStillIn: 'जिनका पेमेंट बकाया है, वे अभी जुड़े हैं। मोहलत पूरी होने पर ग्रुप उनके लिए बंद हो जाएगा।',
};
