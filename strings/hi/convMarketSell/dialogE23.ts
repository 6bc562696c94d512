/*
 * Hindi wording for the new product form and the verification prompt that goes with it. The prompt
 * tells the seller that the draft is saved and roughly how many minutes verifying takes.
 */
import type { dialogE23 as en } from '../../en/convMarketSell/dialogE23';
import type { HindiOf } from '../../HindiOf';

export const dialogE23: HindiOf<typeof en> = {
  titleNewProduct: 'नया प्रोडक्ट',
  subShop0: 'दुकान · {0}',
  labelName: 'नाम',
  labelPrice: 'दाम',
  labelStock: 'स्टॉक',
  dialogTitleVerifyBeforeYou: 'बेचने से पहले वेरिफ़ाई करें',
  dialogBodyYourDraftIs: 'आपका ड्राफ़्ट सेव है। वेरिफ़ाई करने में करीब {0} मिनट लगते हैं।',
  actionVerifyNow: 'अभी वेरिफ़ाई करें',
  actionLater: 'बाद में',
  actionSaveDraft: 'ड्राफ़्ट सेव करें',
  actionPublish: 'पब्लिश करें',
};
