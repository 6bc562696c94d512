/*
 * Hindi texts for a buyer's own requests: a status word for each row, details on price and date,
 * and what an empty list says.
 */
import type { mine as en } from '../../en/work/mine';
import type { HindiOf } from '../../HindiOf';

export const mine: HindiOf<typeof en> = {
  word: {
    needs: 'आपकी बारी',
    sent: 'भेज दिया',
    paid: 'पेमेंट हुआ',
    making: 'बन रहा है',
    shipped: 'रास्ते में',
    hold: 'रुका हुआ',
    done: 'पूरा हुआ',
    closed: 'बंद',
  },
  quoteMeta: (money) => `दाम: ${money}`,
  neededMeta: (date) => `${date} तक चाहिए`,
  mineNone: 'यहाँ अभी कुछ नहीं',
  mineNoneIn: {
    needs: 'अभी आपको कुछ नहीं करना है',
    going: 'अभी आपके लिए कुछ नहीं बन रहा',
    done: 'अभी कुछ पूरा नहीं हुआ',
  },
  mineRow: 'ऑर्डर पर बना',
  mineNeeds: (count) => `${count} में आपकी बारी है`,
  // रिक्वेस्ट is the same for one and many, so no case is needed.
  mineAll: (count) => `${count} रिक्वेस्ट`,
};
