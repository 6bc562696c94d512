import type { linkPage as en } from '../../en/manageTab/linkPage';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

export const linkPage: HindiOf<typeof en> = {
  purpose: (what) =>
    what
      ? `Instagram या YouTube के लिए एक लिंक। यह ${what} और आपकी बिक्री वाली चीज़ों के साथ आपका पेज खोलता है।`
      : 'Instagram या YouTube के लिए एक लिंक। यह आपका पेज और आपकी बिक्री वाली चीज़ें खोलता है।',
  subPhone: 'नंबर के दस अंक लिखें। लोग एक टैप में आपको लिख सकेंगे।',
  subUsername: 'नाम लिखें, या प्रोफ़ाइल का लिंक पेस्ट करें।',
  subAddress: 'किसी पेज का लिंक पेस्ट करें या लिखें।',
  subEdit: 'लोगों को टाइटल और उसके नीचे की लाइन दिखती है।',
  blocks: 'आपके पेज पर',
  blocksPurpose: 'जो नहीं चाहिए उसे बंद करें। जगह बदलने के लिए उसे दबाएँ।',
  blockAbout: 'आपके बारे में',
  edit: 'बदलें',
  add: 'जोड़ें',
  blockJoinButton: 'जुड़ने का बटन',
  blockJoinLine: (name, members) => `${name} · ${grouped(members)} सदस्य`,
  blockCommunitiesMeta: (count) => `${grouped(count)} कम्युनिटी, हर एक के साथ जुड़ने का बटन`,
  blockCall: 'कॉल बुक करें',
  blockCallMeta: (title, price) => `${title} · ${price}`,
  blockCallNone: 'पहले कॉल सेट करें, फिर वे यहाँ दिखेंगी',
  blockFeaturedNamed: (title) => `सबसे ऊपर: ${title}`,
  blockFeatured: 'एक चीज़ सबसे ऊपर',
  blockFeaturedNone: 'पेज पर सबसे ऊपर कोई कोर्स, इवेंट या प्रोडक्ट',
  blockReviews: 'रिव्यू',
  blockReviewsMeta: (average, count) => `★ ${average} · ${grouped(count)} रिव्यू`,
  blockReviewsNone: 'लोग लिखेंगे, तब यहाँ दिखेंगे',
  blockOffersMeta: 'लोग अभी क्या बुक कर या ख़रीद सकते हैं',
  blockLinks: 'लिंक',
  blockLinksNone: 'अभी कोई लिंक नहीं',
  pickFeatured: 'चुनें कि क्या सबसे ऊपर रहे',
  pickFeaturedSub: 'लोगों को यह दाम और फ़ोटो के साथ दिखेगा।',
  pickNone: 'आपके पब्लिश किए कोर्स, इवेंट और प्रोडक्ट यहाँ चुने जा सकते हैं।',
  noFeatured: 'कुछ भी आगे न रखें',
  reviewsNote: 'रिव्यू सिर्फ़ वे लिखते हैं जो शामिल हुए या जिन्होंने कुछ ख़रीदा। आप उन्हें बदल नहीं सकते।',
  blockSheetSub: 'इसे वहाँ ले जाएँ जहाँ लोगों को दिखना चाहिए।',
  moveUp: 'ऊपर ले जाएँ',
  moveDown: 'नीचे ले जाएँ',
};
