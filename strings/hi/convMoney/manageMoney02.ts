/*
 * Hindi text for one payout's detail screen, where {0} in the title says which payout it is.
 */
import type { manageMoney02 as en } from '../../en/convMoney/manageMoney02';
import type { HindiOf } from '../../HindiOf';

export const manageMoney02: HindiOf<typeof en> = {
  titlePayout0: '{0} का पेआउट',
  subEarnings0: 'कमाई · {0}',
  labelShare: 'स्टेटमेंट सेव करें',
  purposeWhereThisPayout: 'यह पेआउट कहाँ है, और इसमें क्या-क्या है।',
  actionGetHelp: 'मदद लें',
};
