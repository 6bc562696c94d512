import type { hubUi as en } from '../en/hubUi';
import type { HindiOf } from '../HindiOf';

export const hubUi: HindiOf<typeof en> = {
  sub: (community) => `${community} में`,
  all: 'सभी',
  yours: 'आपके',
  inProgress: 'जारी',
  percentOff: (percent) => `${percent}% छूट`,
  bundle: 'बंडल',
  save: (amount) => `${amount} की बचत`,
  credits: (count) => `${count} क्रेडिट`,
  unread: 'बिना पढ़े',
  work: {
    tag: 'ब्रांड के लिए',
    line: 'आपको लिखने से पहले ब्रांड यही देखते हैं',
    from: (price) => `${price} से`,
    formats: 'आप क्या करते हैं',
    brands: 'जिन ब्रांड के साथ काम किया',
    emptyTitle: 'ब्रांड वाला आपका पेज ख़ाली है',
    emptyBody: 'आपका परिचय, आपके दाम और पिछले ब्रांड यहाँ दिखेंगे।',
  },
};
