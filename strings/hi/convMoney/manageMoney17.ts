/*
 * Hindi text for a payout the bank accepted and then returned, as opposed to one that never
 * arrived.
 */
import type { manageMoney17 as en } from '../../en/convMoney/manageMoney17';
import type { HindiOf } from '../../HindiOf';

/**
 * In mPaid0, {0} is the day it was sent and {1} the day it came back.
 */
export const manageMoney17: HindiOf<typeof en> = {
  titlePayout0: '{0} का पेआउट',
  subMoney0: 'पैसे · {0}',
  t170CameBack: '{0} वापस आए',
  mPaid0: '{0} को भेजे · {1} को वापस आए',
  tagReversed: 'वापस आया',
  purposeReversedMeansThe: 'आपके बैंक ने पैसे लिए और फिर हमें लौटा दिए।',
  sectionWhatHappened: 'क्या हुआ',
  noteAReversalCosts: 'इसका कोई चार्ज नहीं लगता।',
  actionGetHelp: 'मदद लें',
  actionCheckAccount: 'अकाउंट देखें',
};
