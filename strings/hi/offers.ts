import type { offers as en } from '../en/offers';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';
import { hubKinds } from './offers/hubKinds';
import { hubV7A } from './offers/hubV7A';
import { hubV7B } from './offers/hubV7B';
import { hubV7CA } from './offers/hubV7CA';
import { hubV7CB } from './offers/hubV7CB';
import { hubV8C } from './offers/hubV8C';
import { hubV8CG } from './offers/hubV8CG';
import { hubV8CT } from './offers/hubV8CT';
import { hubV8D1 } from './offers/hubV8D1';
import { hubV8D3 } from './offers/hubV8D3';

export const offers: HindiOf<typeof en> = {
  tile: '“बुकिंग और ख़रीद” से',
  label: {
    course: 'कोर्स',
    event: 'इवेंट',
    call: 'कॉल',
    product: 'प्रोडक्ट',
    challenge: 'चैलेंज',
    pick: 'पसंद',
    work: 'मेरे साथ काम करें',
  },
  free: 'मुफ़्त',
  soldOut: 'बिक गया',
  ended: 'ख़त्म हो गया',
  off: (amount) => `${amount} की छूट`,
  offTill: (amount, date) => `${date} तक ${amount} की छूट`,
  lessons: (count) => `${count} लेसन`,
  enrolled: (count) => `${grouped(count)} छात्र`,
  progress: (done, total) => `${total} में से ${done} लेसन`,
  enroll: 'कोर्स लें',
  continue: 'जारी रखें',
  forBrands: 'ब्रांड के लिए',
  members: 'मेंबर',
  activeWeekly: 'हर हफ़्ते एक्टिव',
  workWith: (name) => `${name} के साथ काम करें`,
  view: 'देखें',
  membersOnly: 'सिर्फ़ मेंबर के लिए',
  affiliateLink: 'एफ़िलिएट लिंक',
  viewOn: (shop) => `${shop} पर देखें`,
  gone: 'यह अब नहीं मिलता',
  notRead: 'यह लोड नहीं हो पाया',
  retry: 'फिर से कोशिश करें',
  event: {
    book: 'बुक करें',
    ticket: 'आपका टिकट',
    pay: 'अपनी सीट का पेमेंट करें',
    place: 'अपनी जगह देखें',
    workshop: 'वर्कशॉप',
    camp: 'कैंप',
    online: 'ऑनलाइन',
    seatsLeft: (count) => (count === 1 ? '1 सीट बाकी' : `${count} सीटें बाकी`),
  },
  trip: { trip: 'ट्रिप', book: 'अपनी जगह बुक करें', open: 'अपनी ट्रिप देखें' },
  product: {
    buy: 'ख़रीदें',
    open: 'खोलें',
    shipped: 'घर तक डिलीवरी',
    digital: 'डाउनलोड करें',
    left: (count) => `सिर्फ़ ${count} बाकी`,
  },
  files: {
    codeKit: 'कोड किट',
    pattern: 'पैटर्न',
    printable: 'प्रिंट करने वाली शीट',
    sheetMusic: 'शीट म्यूज़िक',
    template: 'टेम्पलेट',
    notesPdf: 'नोट्स',
    tracker: 'ट्रैकर',
  },
  challenge: {
    join: 'जुड़ें',
    open: 'चैलेंज खोलें',
    joined: (count) => `${grouped(count)} जुड़े`,
    streak: (days) => `लगातार ${days} दिन`,
  },
  call: {
    video: 'वीडियो कॉल',
    minutes: (count) => `${count} मिनट`,
    with: (name) => `${name} से सीधी बात`,
    book: 'समय चुनें',
    bookAgain: 'एक और समय बुक करें',
  },
  hubKinds,
  hubV7A,
  hubV7B,
  hubV7CA,
  hubV7CB,
  hubV8C,
  hubV8CG,
  hubV8CT,
  hubV8D1,
  hubV8D3,
};
