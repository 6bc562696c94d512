/*
 * Hindi wording for a retreat page with room, programme and cancellation rules.
 */
import type { buyWell06 as en } from '../../en/convEvents/buyWell06';
import type { HindiOf } from '../../HindiOf';

/**
 * span0Now pairs the amount due now, {0}, with the hours the seat is held, {1}.
 */
export const buyWell06: HindiOf<typeof en> = {
  subRetreats0: 'रिट्रीट · {0}',
  labelShare: 'शेयर करें',
  purposeFri0To: 'शुक्र {0} से {1} · {2} · {3} सीटें बाकी',
  sectionRoom: 'कमरा',
  sectionPlan: 'कार्यक्रम',
  sectionCancellation: 'रद्द करने के नियम',
  labelIfYouCancel: 'अगर आप रद्द करें',
  span0Now: 'अभी {0} · {1} घंटे सीट आपकी',
  actionHoldMySeat: 'मेरी सीट रोकें',
};
