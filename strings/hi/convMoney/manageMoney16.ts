/*
 * Hindi text for a payout that failed to reach the bank.
 */
import type { manageMoney16 as en } from '../../en/convMoney/manageMoney16';
import type { HindiOf } from '../../HindiOf';

/**
 * The note says the money is back in the balance and that resending is free; it carries no amount,
 * despite its key.
 */
export const manageMoney16: HindiOf<typeof en> = {
  titlePayout0: '{0} का पेआउट',
  subMoney0: 'पैसे · {0}',
  t170DidnTReach: '{0} आपके बैंक तक नहीं पहुँचे',
  tagFailed: 'नहीं पहुँचा',
  sectionWhatHappened: 'क्या हुआ',
  noteYour980Is: 'आपके पैसे सुरक्षित हैं। वे आपके बैलेंस में लौट आए हैं, और दोबारा भेजना मुफ़्त है।',
  actionGetHelp: 'मदद लें',
  actionFixAccount: 'अकाउंट ठीक करें',
};
