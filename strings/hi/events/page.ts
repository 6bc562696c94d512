import type { page as en } from '../../en/events/page';
import type { HindiOf } from '../../HindiOf';

export const page: HindiOf<typeof en> = {
  title: 'इवेंट',
  payFull: (amount) => `${amount} दें`,
  payDeposit: (amount) => `अभी ${amount} दें`,
  openTicket: 'टिकट दिखाएँ',
  joinWaitlist: 'वेटलिस्ट में जुड़ें',
  bookFree: 'मुफ़्त बुक करें',
  paidBooked: 'पेमेंट हुआ, बुकिंग पक्की',
  paidBookedHint: 'आपका टिकट तैयार है।',
  waitlisted: 'आप वेटलिस्ट में हैं',
  onWaitlist: (place) => `आपका नंबर ${place} है। सीट ख़ाली होते ही हम बताएँगे।`,
  schedule: 'कार्यक्रम',
  day: (number) => `दिन ${number}`,
  about: 'इसके बारे में',
};
