import type { orders as en } from '../en/orders';
import type { HindiOf } from '../HindiOf';
import { purchases } from './orders/purchases';
import { team } from './orders/team';

export const orders: HindiOf<typeof en> = {
  status: {
    pending: 'पेमेंट बाकी',
    paid: 'पेमेंट हुआ',
    packed: 'पैक हो गया',
    shipped: 'भेज दिया',
    delivered: 'पहुँच गया',
    failed: 'पेमेंट नहीं हुआ',
    cancelled: 'रद्द',
    return_requested: 'वापसी माँगी',
    returned: 'सामान वापस आया',
    refunded: 'पैसे वापस',
  },
  refunded: (amount) => `${amount} का रिफ़ंड`,
  ...purchases,
  team,
  paymentPending: 'आपके पेमेंट का इंतज़ार है',
  paymentFailed: 'पेमेंट नहीं हो पाया',
  paymentPendingHint: 'पेमेंट होते ही ऑर्डर आगे बढ़ेगा।',
  paymentFailedHint: 'अगर पैसे कटे हैं, तो बैंक उन्हें लौटा देगा।',
  payNow: 'अभी पेमेंट करें',
  paying: 'पेमेंट हो रहा है…',
  download: 'डाउनलोड',
};
