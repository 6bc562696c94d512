/*
 * Hindi text for viewing the payout account and confirming a change to it.
 */
import type { dialogE20 as en } from '../../en/convMoney/dialogE20';
import type { HindiOf } from '../../HindiOf';

/**
 * The dialog body takes three values in order: {0} days of pause, {1} the date payouts resume, and
 * {2} what is held until then.
 */
export const dialogE20: HindiOf<typeof en> = {
  titlePayoutAccount: 'पेआउट अकाउंट',
  subMoney0: 'पैसे · {0}',
  purposeZelmoraPaysYou: 'zelmora आपको अगले {0} यहीं भेजेगा।',
  labelAccountHolder: 'अकाउंट किसके नाम है',
  labelAccountNumber: 'अकाउंट नंबर',
  labelIFSC: 'IFSC',
  dialogTitleChangeYourPayout: 'पेआउट अकाउंट बदलें?',
  dialogBodyPayoutsPauseFor: 'आपके पैसे सुरक्षित रहें, इसलिए पेआउट {0} दिन रुकेंगे। {1} से फिर शुरू होंगे। तब तक {2} रुके रहेंगे।',
  actionChangeAccount: 'अकाउंट बदलें',
  actionKeepTheOld: 'पुराना रहने दें',
};
