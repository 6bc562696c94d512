import type * as en from '../../en/community/give';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

export const give: HindiOf<typeof en.give> = {
  kicker: 'गिवअवे',
  sponsored: 'स्पॉन्सर्ड',
  winners: (count) => `${count} विजेता`,
  left: (days, hours, minutes) => {
    if (days) return `${days} दिन बाकी`;
    if (hours) return `${hours} ${hours === 1 ? 'घंटा' : 'घंटे'} ${minutes} मिनट बाकी`;
    return minutes ? `${minutes} मिनट बाकी` : 'आख़िरी मिनट';
  },
  ends: (when) => `${when} तक`,
  awaitsDraw: 'विजेता जल्द चुने जाएँगे',
  cancelled: 'रद्द हो गया',
  ways: { join: 'इस ग्रुप में रहें', share: 'शेयर करें', referral: 'दोस्त को लाएँ', answer: 'सवाल का जवाब दें' },
  entered: (count) => (count ? `${grouped(count)} ने हिस्सा लिया` : 'सबसे पहले हिस्सा लें'),
  enter: 'हिस्सा लें',
  answer: 'जवाब देकर हिस्सा लें',
  shareForMore: 'शेयर करें, एक और एंट्री पाएँ',
  view: 'गिवअवे देखें',
  youHave: (count) => `आपकी ${count} एंट्री`,
  enteredToast: (count) => `आप ${count} एंट्री के साथ शामिल हैं`,
  invite: 'दोस्तों को बुलाएँ',
  drawn: 'ड्रॉ हो गया',
  winner: 'विजेता',
  howDrawn: 'ऐप ने रैंडम ड्रॉ निकाला। हर एंट्री का मौका बराबर था।',
  resultMeta: (title, entrants) => `${title} · ${grouped(entrants)} ने हिस्सा लिया`,
};
