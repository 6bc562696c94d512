import type { trip as en } from '../../en/lightKinds/trip';
import type { HindiOf } from '../../HindiOf';

export const trip: HindiOf<typeof en> = {
  pickup: 'पिकअप',
  fitness: 'फ़िटनेस',
  carry: 'साथ लाएँ',
  dayByDay: 'हर दिन का प्लान',
  perPerson: 'एक व्यक्ति के लिए',
  included: 'शामिल है',
  payNowToHold: (amount) => `सीट रोकने के लिए अभी ${amount} दें`,
  thenPay: (parts) => `फिर ${parts.join(', ')}`,
  payOn: (amount, date) => `${date} को ${amount}`,
  holdSeat: 'सीट रोकने के लिए',
  payAll: (amount) => `पूरे ${amount} एक साथ दें`,
  cancellation: 'रद्द करने पर',
  fullRefundTill: (date) => `${date} तक पूरा पैसा वापस`,
  refundHint: (days) => `यानी शुरू होने से ${days} दिन पहले तक।`,
  refundHintRetreat: (days) => `यानी रिट्रीट से ${days} दिन पहले तक।`,
  refundHintStart: 'शुरू होने तक।',
  refundHintStartRetreat: 'रिट्रीट शुरू होने तक।',
  noRefunds: 'पैसा वापस नहीं होता',
  noRefundsRetreat: 'इस रिट्रीट का पैसा वापस नहीं होता',
};
