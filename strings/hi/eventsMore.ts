import type { eventsMore as en } from '../en/eventsMore';
import type { HindiOf } from '../HindiOf';

export const eventsMore: HindiOf<typeof en> = {
  kitClosedRow: (reason, date) =>
    reason === 'ship_by'
      ? `किट${date ? ` ${date} तक` : ''} भेजी जा चुकीं, इसलिए नए टिकट सिर्फ़ क्लास के हैं।`
      : 'किट ख़त्म हो गईं, इसलिए नए टिकट सिर्फ़ क्लास के हैं।',
};
