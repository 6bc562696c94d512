import type { myCommunities as en } from '../en/myCommunities';
import type { HindiOf } from '../HindiOf';

export const myCommunities: HindiOf<typeof en> = {
  scanQr: 'QR कोड स्कैन करें',
  paymentFailed: 'पेमेंट नहीं हुआ',
};
