import type { hubV8CT as en } from '../../en/offers/hubV8CT';
import type { HindiOf } from '../../HindiOf';

export const hubV8CT: HindiOf<typeof en> = {
  howItWorks: 'यह कैसे होता है',
  event: {
    liveOn: (app) => `${app} पर लाइव`,
    liveInApp: 'ऐप में लाइव',
    onCall: 'फ़ोन कॉल पर',
    recording: 'रिकॉर्डिंग भी मिलेगी',
    days: (count) => `${count} दिन`,
    kitShips: 'किट आपके घर आएगी',
    holdSeat: (amount) => `अभी ${amount} दें, बाकी बाद में`,
    payParts: (count) => `${count} किस्तों में दें`,
    cancelFree: (days) => `${days} दिन पहले तक मुफ़्त रद्द करें`,
    waitlist: 'सीटें भरने पर वेटलिस्ट',
    chatAfter: 'बुकिंग के बाद ग्रुप चैट',
    waitlistAt: (position) => `वेटलिस्ट में आपका नंबर ${position} है`,
    onWaitlist: 'आप वेटलिस्ट में हैं',
    payPending: 'आपका पेमेंट बाकी है',
    partDue: (date) => `बुक हो गया · अगली किस्त ${date} को`,
    booked: 'आपकी बुकिंग पक्की है',
    seatBooked: 'आपकी सीट पक्की है',
    seatN: (seat) => `बुक हो गया · सीट नंबर ${seat}`,
    ticketBooked: 'आपका टिकट पक्का है',
    reminderOn: 'रिमाइंडर चालू है',
    noSeat: 'अभी आपकी सीट बुक नहीं है',
    noReminder: 'अभी रिमाइंडर नहीं लगा',
    notBooked: 'अभी बुक नहीं किया',
    noTicket: 'अभी आपके पास टिकट नहीं है',
    going: (count) => (count === 1 ? '1 व्यक्ति आ रहा है' : `${count} लोग आ रहे हैं`),
  },
};
