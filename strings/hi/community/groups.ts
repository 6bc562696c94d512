import type * as en from '../../en/community/groups';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

const PER: Partial<Record<string, string>> = { month: '/माह', quarter: '/तिमाही', year: '/साल' };
const PER_WORDS: Partial<Record<string, string>> = { month: 'हर महीने', quarter: 'हर 3 महीने', year: 'हर साल' };

export const wide: HindiOf<typeof en.wide> = { groups: (count) => `${count} ग्रुप` };

export const archivedGroups: HindiOf<typeof en.archivedGroups> = {
  title: 'आर्काइव हुए ग्रुप',
  sub: (community) => (community ? `ग्रुप · ${community}` : 'ग्रुप'),
  purpose: 'जो ग्रुप ख़त्म हो गए। उनकी बातचीत यहाँ रहती है।',
  meta: (date, posts) => `${date} को आर्काइव · ${grouped(posts)} पोस्ट`,
  read: 'पढ़ें',
  note: 'आर्काइव हुआ ग्रुप पढ़ सकते हैं, पर उसमें कोई पोस्ट नहीं कर सकता।',
  emptyTitle: 'कोई आर्काइव ग्रुप नहीं',
  emptyBody: 'जो ग्रुप ख़त्म हो चुके हैं, वे अपने सदस्यों के लिए यहाँ रहते हैं।',
};

export const paidGroup: HindiOf<typeof en.paidGroup> = {
  sub: (community) => (community ? `पेड ग्रुप · ${community}` : 'पेड ग्रुप'),
  price: (price, per) => `${price} ${per}`.trim(),
  per: (interval) => PER[interval] ?? '',
  perWords: (interval) => PER_WORDS[interval] ?? '',
  meta: (name, members, left) =>
    `${name} के साथ · ${grouped(members)} सदस्य${left === null ? '' : ` · ${left} ${left === 1 ? 'सीट' : 'सीटें'} बाकी`}`,
  taken: (taken, cap) => `${cap} में से ${taken} ${taken === 1 ? 'सीट भरी' : 'सीटें भरीं'}`,
  inside: 'अंदर क्या मिलेगा',
  cancelNote: 'कभी भी रद्द करें। जितने समय के पैसे दिए हैं, तब तक आप ग्रुप में रहेंगे।',
  join: (price, per) => `${price}${per} में जुड़ें`,
};
