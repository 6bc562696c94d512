import type { calendar as en, calendarWeek as enWeek } from '../../en/manageTab/calendar';
import type { HindiOf } from '../../HindiOf';

export const calendar: HindiOf<typeof en> = {
  subtitle: 'किस दिन क्या होना है',
  purpose: 'देखें कि क्या तय है, और ख़ाली दिनों में कुछ जोड़ें।',
  add: 'कुछ तय करें',
  addShort: 'जोड़ें',
  allDay: 'पूरा दिन',
  auto: 'अपने आप',
  view: 'कैलेंडर में क्या दिखे',
  month: 'महीना',
  week: 'हफ़्ता',
  weekBefore: 'पिछला हफ़्ता',
  weekAfter: 'अगला हफ़्ता',
  whose: 'किसका शेड्यूल',
  here: 'यह कम्युनिटी',
  everywhere: 'मेरी सभी कम्युनिटी',
  kinds: {
    live: 'लाइव सेशन',
    booking: 'कॉल',
    class: 'क्लास',
    event: 'इवेंट',
    challenge: 'चैलेंज',
    giveaway: 'गिवअवे',
    test: 'टेस्ट',
    task: 'टास्क',
    payout: 'पेआउट',
    money: 'पैसे',
    post: 'पोस्ट',
    social: 'सोशल पोस्ट',
  },
  more: (count) => `+${count} और`,
  emptyDay: (weekday) => `${weekday} को कुछ तय नहीं`,
  unavailable: 'शेड्यूल का कुछ हिस्सा अभी नहीं दिख रहा। वह अपने आप आ जाएगा।',
};

export const calendarWeek: HindiOf<typeof enWeek> = {
  section: 'कंटेंट',
  purpose: 'आपका हफ़्ता, दिन-ब-दिन।',
};
