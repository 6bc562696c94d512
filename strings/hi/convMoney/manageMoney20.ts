/*
 * Hindi text for the payout account screen, covering both a bank account and a UPI ID.
 */
import type { manageMoney20 as en } from '../../en/convMoney/manageMoney20';
import type { HindiOf } from '../../HindiOf';

/**
 * The help text explains why the name matters: it must match the bank's spelling exactly or the
 * payout comes back. In mSameDayUp, {0} is an upper limit.
 */
export const manageMoney20: HindiOf<typeof en> = {
  titlePayoutAccount: 'पेआउट अकाउंट',
  subMoney0: 'पैसे · {0}',
  purposeZelmoraPaysYou: 'zelmora आपको अगले {0} यहीं भेजेगा।',
  hBankAccount: 'बैंक अकाउंट',
  mNextWorkingDay: 'अगले कामकाजी दिन आते हैं',
  hUPIID: 'UPI ID',
  mSameDayUp: 'उसी दिन आते हैं, {0} तक',
  labelNameAtThe: 'बैंक में नाम',
  helpMustMatchYour: 'ठीक वैसे ही जैसे बैंक लिखता है, वरना पेआउट वापस आ जाएगा।',
  sectionWhereItIs: 'कहाँ तक पहुँचा',
  actionUseABank: 'बैंक अकाउंट लगाएँ',
};
