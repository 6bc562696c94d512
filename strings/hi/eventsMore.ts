import type { eventsMore as en } from '../en/eventsMore';
import type { HindiOf } from '../HindiOf';

export const eventsMore: HindiOf<typeof en> = {
  kitNotIncludedNote: (wereSent) => (wereSent ? 'किट भेजी जा चुकी हैं' : 'किट ख़त्म हो गई हैं'),
  kitNotIncludedMeta: (price) => `यह टिकट ${price} का है, किट के बिना।`,
  kitClosedRow: (reason, date) =>
    reason === 'ship_by'
      ? `किट${date ? ` ${date} तक` : ''} भेजी जा चुकीं, इसलिए नए टिकट सिर्फ़ क्लास के हैं।`
      : 'किट ख़त्म हो गईं, इसलिए नए टिकट सिर्फ़ क्लास के हैं।',
  kitIncluded: 'किट साथ में',
  kitNotIncluded: 'किट शामिल नहीं',
  kitNotOnTicket: 'आपका टिकट सिर्फ़ क्लास का है।',
  kitClosedNoSale: (reason) => (reason === 'ship_by' ? 'बंद: किट भेजी जा चुकीं' : 'बंद: किट ख़त्म हो गईं'),
  kitMeans: (note) => (note ? `आपके घर एक पार्सल आएगा: ${note}।` : 'आपके घर एक पार्सल आएगा।'),
  kitShipBy: (day) => `${day} तक रवाना होगा।`,
  kitAddressTitle: 'किट कहाँ भेजें?',
  kitAddressPurpose: (name) => `${name} की ओर से किट इसी पते पर आएगी`,
  kitAddressNeeded: 'किट के लिए पूरा पता और फ़ोन नंबर लिखें।',
  kitPhone: 'कूरियर के लिए फ़ोन',
  kitShipsTo: 'किट का पता',
  manage: { kitNotIncluded: 'किट के बिना', kitGiven: 'किट का पता मिला', kitMissing: 'किट का पता बाकी' },
  youNeed: 'साथ लाएँ',
  parentStays: 'अभिभावक साथ रहें',
  parentStaysMeta: 'माता, पिता या अभिभावक को पूरे समय साथ रहना होगा।',
  notIncluded: 'शामिल नहीं',
  recordingFor: (days) => `${days} दिन तक रिकॉर्डिंग`,
  recordingForMeta: (days) => (days > 0 ? `${days} दिन तक जितनी बार चाहें देखें।` : 'जितनी बार चाहें देखें।'),
  recordingBy: (day) => `रिकॉर्डिंग ${day} तक आएगी`,
  recordingUntil: (day) => `रिकॉर्डिंग ${day} तक`,
  recordingClosed: (day) => `रिकॉर्डिंग ${day} को बंद हुई`,
  recordingClosedMeta: 'अब इसे देखा नहीं जा सकता।',
};
