/*
 * Hindi text for the renewals screen, whose segments separate payments that failed, those due soon
 * and members who stayed.
 */
import type { manageMoney07 as en } from '../../en/convMoney/manageMoney07';
import type { HindiOf } from '../../HindiOf';

export const manageMoney07: HindiOf<typeof en> = {
  titleRenewals: 'रिन्यूअल',
  subMoney0: 'पैसे · {0}',
  purposeMonthlyPlansThat: 'ऐसे प्लान जिनके अगले पेमेंट पर नज़र रखनी है।',
  segFailed: 'नहीं हुए',
  segDueSoon: 'जल्द होने वाले',
  segSaved: 'जुड़े रहे',
  sectionWhatWeDo: 'पेमेंट न होने पर हम क्या करते हैं',
};
